namespace Segno.Tools;

/// <summary>What the trees of the spring level wear.</summary>
internal enum Season { Snow, Bare, Buds, Leaves, Blossom }
