namespace Segno.Tools;

/// <summary>The hair above the eyes of a caterpillar: it hides them, flies up, flies to all sides in a spin, or is tied up into a tuft.</summary>
internal enum Fringe { Down, Up, Spun, Tied }
