namespace Segno.Game;

/// <summary>A 3D object in the world that the player can press.</summary>
[ForLevels]
public sealed class Button3D : Component, ITouchable
{
    [Authored] public Signal OnDown { get; set; } = new();

    [SceneCallable] public void OnTouchDown() => OnDown.Raise();

    [SceneCallable] public void OnInputDown() => OnDown.Raise();
}
