namespace Segno.Game;

/// <summary>Lifts the triangles of a paper ground and turns them over. The movement spreads like a wave from this object.</summary>
public sealed class PaperGround : TimeAnimator
{
    private readonly List<Tween> tweens = [];
    private List<Transform> triangles = [];
    private Vector3[] trianglesPos = [];
    private Quaternion[] trianglesRot = [];

    /// <summary>Text that the names of the triangles contain. If it is empty, this object and all active objects below it move.</summary>
    [Authored] public string animationHolderName = "";

    /// <summary>
    /// Height to which the triangles rise before they turn over. <see cref="moveYDuration"/> is the duration of the rise in seconds.
    /// </summary>
    [Authored] public float moveY;
    [Authored] public float moveYDuration = 1;
    [Authored] public float rotateDuration = 1;

    /// <summary>Seconds by which a triangle starts later for each unit of its distance from this object.</summary>
    [Authored] public float delayPerUnit = 0.1f;
    [Authored] public Quaternion endRotQuaternion = Quaternion.Identity;

    public void Play(bool startWithLevel)
    {
        var origin = Flat(Transform);
        Tween? last = null;
        var longest = -1f;
        foreach (var triangle in triangles)
        {
            var delay = Vector2.Distance(origin, Flat(triangle)) * delayPerUnit;
            Hold(Tween.LocalPosition(this, triangle, new(0, moveY, 0), moveYDuration, Axes.Y), delay);
            var turn = Hold(Tween.LocalRotation(this, triangle, endRotQuaternion, rotateDuration), delay + moveYDuration);
            if (delay > longest) (last, longest) = (turn, delay);
        }

        last?.OnComplete(ClearTweens);
        if (startWithLevel && Level != null) Listen(Level.OnStart, PlayTweens);
        else PlayTweens();
    }

    public void PlayTweens()
    {
        Level.OrNull()?.OnStart.Remove(PlayTweens);
        foreach (var tween in tweens) tween.Play();
    }

    public void ClearTweens()
    {
        foreach (var tween in tweens) tween.Kill();
        tweens.Clear();
    }

    /// <summary>Restores the ground as it was before the wave.</summary>
    [SceneCallable]
    public void Reverse()
    {
        ClearTweens();
        foreach (var (i, triangle) in triangles.Index()) (triangle.LocalRotation, triangle.LocalPosition) = (trianglesRot[i], trianglesPos[i]);
    }

    public override void ResetAnimation()
    {
        Reverse();
        base.ResetAnimation();
    }

    internal static List<Transform> PartsOf(SceneObject paper, string name) =>
        paper.FindAll<Transform>().FindAll(part => part.SceneObject.Name.Contains(name, StringComparison.Ordinal));

    protected override void Awake()
    {
        triangles = PartsOf(SceneObject, animationHolderName);
        trianglesPos = [.. triangles.Select(static triangle => triangle.LocalPosition)];
        trianglesRot = [.. triangles.Select(static triangle => triangle.LocalRotation)];
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        Play(initTrigger);
        base.TimeTriggered(initTrigger);
    }

    protected override void OnDestroy() => ClearTweens();

    private static Vector2 Flat(Transform place) => new(place.Position.X, place.Position.Z);

    private Tween Hold(Tween tween, float delay)
    {
        tween.SetDelay(delay).Pause();
        CatchUp(tween);
        tweens.Add(tween);
        return tween;
    }
}
