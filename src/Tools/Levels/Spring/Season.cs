namespace Segno.Tools;

/// <summary>What the twigs of the spring level wear: snow, nothing, green leaves or pink blossoms.</summary>
internal enum Season { Snow, Bare, Leaves, Pink }
