namespace Segno.Game;

/// <summary>Plays the song of a level and gives the level its clock.</summary>
public sealed class LevelSoundtrack : Component;
