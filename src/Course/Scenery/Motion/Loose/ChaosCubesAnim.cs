namespace Segno.Game;

/// <summary>Lets its children drift back and forth and rotate at random, and returns them to their positions on request.</summary>
[ForLevels]
public sealed class ChaosCubesAnim : Component
{
    private const float HomeSeconds = 0.5f;

    private Transform[] cubes = [];
    private Vector3[] startLocalPositions = [];
    private Vector3[] startLocalEulers = [];
    private Vector3[] rotateSpeeds = [];
    private Tween?[] moveTweens = [];
    private Tween?[] rotateTweens = [];

    /// <summary>Minimum duration of the movement in one direction, in seconds. <see cref="moveDurationTo"/> is the maximum.</summary>
    [Authored] public float moveDurationFrom = 1;
    [Authored] public float moveDurationTo = 5;
    [Authored] public Ease moveEase = Ease.InOutSine;

    /// <summary>Maximum distance from the original position. The turning point of each child is random, at a quarter of this distance or more.</summary>
    [Authored] public Vector3 moveDiff = new(0, 100, 0);

    /// <summary>Minimum rotation speed around each axis, in degrees per sixtieth of a second. <see cref="rotateSPeedTo"/> is the maximum.</summary>
    [Authored] public float rotateSpeedFrom = 1;
    [Authored] public float rotateSPeedTo = 10;

    [SceneCallable]
    public void StartAnim()
    {
        for (var i = 0; i < cubes.Length; i++)
        {
            StopTweens(i);
            moveTweens[i] = Tween.LocalPosition(this, cubes[i],
                startLocalPositions[i] + moveDiff * Chance.Range(0.25f, 1), Chance.Range(moveDurationFrom, moveDurationTo))
                .SetEase(moveEase).SetLoops(-1, LoopKind.Yoyo);
            rotateSpeeds[i] = new(RandomSpeed(), RandomSpeed(), RandomSpeed());
        }

        IsEnabled = true;
    }

    [SceneCallable]
    public void StopAnim()
    {
        IsEnabled = false;
        for (var i = 0; i < cubes.Length; i++)
        {
            StopTweens(i);
            moveTweens[i] = Tween.LocalPosition(this, cubes[i], startLocalPositions[i], HomeSeconds).SetEase(Ease.OutSine);
            rotateTweens[i] = Tween.LocalRotation(this, cubes[i], startLocalEulers[i], HomeSeconds).SetEase(Ease.OutSine);
        }

        if (rotateTweens is [.., { } last]) last.OnComplete(ResetCubes);
    }

    /// <summary>Returns all children to their original positions and rotations at once.</summary>
    public void ResetCubes()
    {
        for (var i = 0; i < cubes.Length; i++)
        {
            StopTweens(i);
            (cubes[i].LocalPosition, cubes[i].LocalEulerAngles) = (startLocalPositions[i], startLocalEulers[i]);
        }
    }

    protected override void Awake()
    {
        IsEnabled = false;
        cubes = [.. SceneObject.Children.Select(static cube => cube.Transform)];
        startLocalPositions = [.. cubes.Select(static cube => cube.LocalPosition)];
        startLocalEulers = [.. cubes.Select(static cube => cube.LocalEulerAngles)];
        rotateSpeeds = new Vector3[cubes.Length];
        (moveTweens, rotateTweens) = (new Tween?[cubes.Length], new Tween?[cubes.Length]);
    }

    protected override void Update()
    {
        for (var i = 0; i < cubes.Length; i++) cubes[i].Rotate(rotateSpeeds[i] * (Clock.SmoothFrameTime * 60));
    }

    private float RandomSpeed() => Chance.Range(rotateSpeedFrom, rotateSPeedTo);

    private void StopTweens(int cube)
    {
        moveTweens[cube]?.Kill();
        rotateTweens[cube]?.Kill();
        (moveTweens[cube], rotateTweens[cube]) = (null, null);
    }
}
