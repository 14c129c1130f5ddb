namespace Segno.Tools;

/// <summary>The plants beside the snowman: none, snowdrops, leaves or tulips.</summary>
internal enum Season { Bare, Snowdrops, Leaves, Tulips }
