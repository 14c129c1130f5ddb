/*
 * Scales its parent, not itself, so it must be created under the object to highlight. The three
 * templates differ in the number of sparks and their reach, and the guide's controller picks one
 * by index. Destroying the effect ends the highlight.
 */
namespace Segno.Game;

/// <summary>Makes the button that the player should press glitter and pulse.</summary>
internal sealed class GuideEffect : Component
{
    private const float PulseScale = 1.05f;
    private const float PulseSeconds = 0.5f;

    private Transform target = null!;

    protected override void Awake() => target = SceneObject.Parent!.Transform;

    protected override void Start() => Tween.Scale(this, target, PulseScale, PulseSeconds).SetLoops(-1, LoopKind.Yoyo).SetRealTime();

    protected override void OnDestroy()
    {
        // The pulse can end at any scale up to 1.05, so the target goes back to 1, unless it is
        // gone already.
        if (target != null) target.LocalScale = Vector3.One;
    }

    [Template("NewbieGuide/prb_effects/effects_0")]
    private static SceneObject MakeForSwitch() => Make(8, 0.7f);

    [Template("NewbieGuide/prb_effects/effects_1")]
    private static SceneObject MakeForStart() => Make(12, 1);

    [Template("NewbieGuide/prb_effects/effects_2")]
    private static SceneObject MakeForNextLevel() => Make(18, 1.3f);

    private static SceneObject Make(int count, float reach)
    {
        var root = SceneObject.Rect("Effect");
        Sparks.Add(root, Style.Accent, count, reach);
        var burst = root.Find<ParticleSystem>()!;
        burst.PlaysOnAwake = true;
        burst.IsLooping = true;
        // Lasts as long as one full pulse, 0.5 up and 0.5 back.
        burst.Duration = 2 * PulseSeconds;
        return root.Add<GuideEffect>().SceneObject;
    }
}
