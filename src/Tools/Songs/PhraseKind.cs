namespace Segno.Tools;

/// <summary>A phrase's part in the song's form; the value is its note in the score.</summary>
public enum PhraseKind { Intro = 60, Theme = 61, Variation = 62, Bridge = 63, Climax = 64, Ending = 65 }
