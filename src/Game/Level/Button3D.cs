namespace Segno.Game;

/// <summary>Something in the world that can be pressed.</summary>
[ForLevels]
public sealed class Button3D : Component, ITouchable
{
    [Authored] public Signal OnDown { get; set; } = new();

    [SceneCallable] public void OnTouchDown() => OnDown.Raise();

    [SceneCallable] public void OnInputDown() => OnDown.Raise();
}
