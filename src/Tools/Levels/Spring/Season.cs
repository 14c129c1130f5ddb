namespace Segno.Tools;

/// <summary>What grows beside the snowman: nothing, snowdrops, leaves or tulips.</summary>
internal enum Season { Bare, Snowdrops, Leaves, Tulips }
