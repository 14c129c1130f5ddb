namespace Segno.Tools;

/// <summary>The expression of the pig's face.</summary>
internal enum PigLook { Longing, Sour, Wide, Glad, Closed }
