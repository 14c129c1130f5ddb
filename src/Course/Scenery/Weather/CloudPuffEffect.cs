namespace Segno.Game;

/// <summary>A cloud of cubes that rise and shrink away, beginning with the cube nearest to the line. The cubes are its children.</summary>
public sealed class CloudPuffEffect : Obstacle, ITrigerable
{
    private readonly List<Tween> tweens = [];
    private bool triggered;

    /// <summary>Height in units to which each cube rises. A random value of up to <see cref="MaxRandY"/> is added.</summary>
    [Authored] public float YMove = 2;
    [Authored] public float MaxRandY;

    /// <summary>Delay of a cube in seconds for each unit of distance from the line.</summary>
    [Authored] public float CubeDelay = 0.1f;
    [Authored] public float durationPerCube = 0.5f;
    [Authored] public Vector3 CubesStartScale = Vector3.One;

    public override void StartObstacle()
    {
        triggered = false;
        base.StartObstacle();
    }

    public void TriggerMe(Trigger trigger)
    {
        if (triggered || LevelsController.INSTANCE.CurrentLevel.OrNull()?.FirstHaracter().OrNull() is not { } line) return;
        triggered = true;
        foreach (var cube in SceneObject.Children)
        {
            var delay = Vector3.Distance(line.HeroObject.Transform.Position, cube.Transform.Position) * CubeDelay;
            var top = new Vector3(0, YMove + Chance.Value * MaxRandY, 0);
            tweens.Add(Tween.LocalPosition(this, cube.Transform, top, durationPerCube, Axes.Y).SetDelay(delay));
            tweens.Add(Tween.Scale(this, cube.Transform, 0, durationPerCube).SetDelay(delay).OnComplete(CubeGone));
        }
    }

    public override void RestartObstacle()
    {
        triggered = false;
        base.RestartObstacle();
        ClearTweens();
        foreach (var cube in SceneObject.Children)
        {
            cube.Transform.LocalScale = CubesStartScale;
            cube.Transform.LocalPosition = cube.Transform.LocalPosition with { Y = 0 };
        }
    }

    /// <summary>Stops all cubes where they are.</summary>
    public void ClearTweens()
    {
        foreach (var tween in tweens) tween.Kill();
        tweens.Clear();
    }

    private void CubeGone()
    {
        if (tweens.TrueForAll(static tween => tween.IsComplete)) ClearTweens();
    }
}
