namespace Segno.Game;

/// <summary>Lets the content of a level play the game's sounds at this object's position.</summary>
[ForLevels]
public sealed class SoundCaller : Component
{
    [SceneCallable] public void CallSound(string name) => SoundCenter.Instance?.PlaySound(name, Transform.Position);
}
