namespace Segno.Game;

/// <summary>How a tree stands in the wind, for whoever makes it sway. By itself it stands still.</summary>
public sealed class WindyTree : Obstacle
{
    [Authored] public SceneObject? tree;
    [Authored] public float windXPosition;
    [Authored] public float duration = 4;

    /// <summary>Degrees by which it leans, more with each level of branches.</summary>
    [Authored] public float rotZ = 10;
    [Authored] public float rotZPerDeepMultipler = 1;
    [Authored] public float delayPerX = 0.01f;
    [Authored] public Ease TweenEase = Ease.InOutSine;
}
