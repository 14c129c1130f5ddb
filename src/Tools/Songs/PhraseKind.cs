namespace Segno.Tools;

/// <summary>The role of a phrase in the song's form. The value is the MIDI note that marks the phrase in the score.</summary>
public enum PhraseKind { Intro = 60, Theme = 61, Variation = 62, Bridge = 63, Climax = 64, Ending = 65 }
