namespace Segno.Game;

/// <summary>Lets the content of a level play the sounds of the game from its own place.</summary>
[ForLevels]
public sealed class SoundCaller : Component
{
    [SceneCallable] public void CallSound(string name) => SoundCenter.Instance?.PlaySound(name, Transform.Position);
}
