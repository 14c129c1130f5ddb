namespace Segno.Game;

/// <summary>Starts the moving parts on and below its object as a wave that begins at the first part.</summary>
[ForLevels]
public sealed class FirstCubes : Component
{
    /// <summary>Seconds that the wave needs for each unit of distance.</summary>
    [Authored] public float cubesGap;

    protected override void Start()
    {
        if (SceneObject.FindAll<LocalPosAnimator>() is not [var first, .. var others]) return;
        foreach (var cube in others)
            (cube.TriggerTime, cube.delay) = (first.TriggerTime, Vector3.Distance(first.Transform.Position, cube.Transform.Position) * cubesGap);
    }
}
