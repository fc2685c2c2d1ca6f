import { Component } from "../Component";

export class ScrollView extends Component {}
