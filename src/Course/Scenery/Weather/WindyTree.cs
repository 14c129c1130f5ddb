namespace Segno.Game;

/// <summary>Not used by the game. Swaying trees use <see cref="WindyTreeV2"/>.</summary>
public sealed class WindyTree : Obstacle
{
    [Authored] public SceneObject? tree;
    [Authored] public float windXPosition;
    [Authored] public float duration = 4;

    [Authored] public float rotZ = 10;
    [Authored] public float rotZPerDeepMultipler = 1;
    [Authored] public float delayPerX = 0.01f;
    [Authored] public Ease TweenEase = Ease.InOutSine;
}
