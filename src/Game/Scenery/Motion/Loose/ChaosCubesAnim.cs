/*
 * Moves the direct children of its object with tweens and spins them in Update. Awake stores their
 * local poses as home and switches the component off, so nothing spins until StartAnim switches it
 * on. StopAnim switches it off again and tweens all cubes home, after which ResetCubes sets the
 * exact poses. The arrays share one index per cube.
 */
namespace Segno.Game;

/// <summary>Lets its children drift up and down and spin, each by chance, and brings them home when it is told to.</summary>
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

    /// <summary>Seconds of the way up.</summary>
    [Authored] public float moveDurationFrom = 1;
    [Authored] public float moveDurationTo = 5;
    [Authored] public Ease moveEase = Ease.InOutSine;

    /// <summary>The farthest way; each goes a quarter of it at least.</summary>
    [Authored] public Vector3 moveDiff = new(0, 100, 0);

    /// <summary>Degrees in a sixtieth of a second.</summary>
    [Authored] public float rotateSpeedFrom = 1;
    [Authored] public float rotateSPeedTo = 10;

    [SceneCallable]
    public void StartAnim()
    {
        for (var i = 0; i < cubes.Length; i++)
        {
            // A homing tween still under way must go first, or its completion would call
            // ResetCubes and end the new drift.
            StopTweens(i);
            // The goal is counted from home, not from the present place, so repeated starts do not
            // climb. With the default moveDiff it lies 25 to 100 above home.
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
        // Off before the tweens begin, so that Update adds no spin against the turn home.
        IsEnabled = false;
        for (var i = 0; i < cubes.Length; i++)
        {
            StopTweens(i);
            moveTweens[i] = Tween.LocalPosition(this, cubes[i], startLocalPositions[i], HomeSeconds).SetEase(Ease.OutSine);
            rotateTweens[i] = Tween.LocalRotation(this, cubes[i], startLocalEulers[i], HomeSeconds).SetEase(Ease.OutSine);
        }

        // All homing tweens take the same half second, so the last one speaks for all. Without
        // children the pattern does not match.
        if (rotateTweens is [.., { } last]) last.OnComplete(ResetCubes);
    }

    /// <summary>All stand exactly as at first.</summary>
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
        // A frame of 1/60 second turns by the speed itself, one of 1/30 by twice as much.
        for (var i = 0; i < cubes.Length; i++) cubes[i].Rotate(rotateSpeeds[i] * (Clock.SmoothFrameTime * 60));
    }

    private float RandomSpeed() => Chance.Range(rotateSpeedFrom, rotateSPeedTo);

    // Killed, a tween calls nobody back.
    private void StopTweens(int cube)
    {
        moveTweens[cube]?.Kill();
        rotateTweens[cube]?.Kill();
        (moveTweens[cube], rotateTweens[cube]) = (null, null);
    }
}
