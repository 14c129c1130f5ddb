namespace Segno.Game;

/// <summary>Base of everything in a level that acts at a moment of the song.</summary>
public class TimeAnimator : Component;
