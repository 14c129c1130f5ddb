using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Moves the line's head and the camera along a course, plays all timed animations, and starts again at the end.</summary>
public sealed class SceneryClock : Component
{
    private const float SkyTilt = 20;

    private readonly LevelBase level = new SceneObject("Level").Add<LevelBase>();
    private List<TimeAnimator> animators = [];
    private float time;

    [Authored] public float Length;
    [Authored] public Transform Head = null!;
    [Authored] public Transform Rig = null!;

    /// <summary>Time in seconds at which the camera starts to tilt upwards (`SkyFrom`), and the seconds until it is back (`SkyFor`).</summary>
    [Authored] public float SkyFrom, SkyFor;

    public CourseWay? Way { get; set; }

    /// <summary>Number of completed runs.</summary>
    public int Runs { get; private set; }

    protected override void Start()
    {
        SceneLook.IsFogOn = true;
        SceneLook.FogStart = 34;
        SceneLook.FogEnd = 100;
        SceneLook.FogColor = new(0.42f, 0.55f, 0.66f);
        (SceneLook.AmbientColor, SceneLook.AmbientIntensity) = (new(0.62f, 0.7f, 1), 0.26f);
        Rig.SceneObject.Find<Camera>()!.Background = SceneLook.FogColor;
        animators = SceneObject.FindAll<TimeAnimator>(includeInactive: true);
    }

    protected override void Update()
    {
        if (time == 0)
            foreach (var animator in animators) animator.Init(level);
        time += Clock.FrameTime;
        foreach (var animator in animators) animator.UpdateTime(time, false);
        Head.LocalPosition = Way!.At(time) + new Vector3(0, 0.5f, 0);
        Rig.LocalPosition = Vector3.Lerp(Rig.LocalPosition, Head.LocalPosition, 4 * Clock.FrameTime);
        var rising = Math.Clamp(Math.Min(time - SkyFrom, SkyFrom + SkyFor - time) / 2, 0, 1);
        Rig.LocalEulerAngles = new(-SkyTilt * rising * rising * (3 - 2 * rising), 0, 0);
        if (time < Length) return;
        foreach (var animator in animators) animator.ResetAnimation();
        LevelBase.LevelResetedEvent.Raise(level);
        (time, Rig.LocalPosition) = (0, Vector3.Zero);
        Runs++;
    }
}
