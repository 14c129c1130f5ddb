using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// Many small short-lived things: bursts, a rate over time, a rate over the way travelled. Systems below it play with it. Sizes and speeds
/// grow with the object's own scale, not with its parents'.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    internal const int MostParticles = 20_000;

    private Color startColor = Color.White;
    private bool isHidden;
    private bool isPaused;

    [Authored] public bool PlaysOnAwake { get; set; } = true;
    [Authored] public bool IsLooping { get; set; } = true;
    [Authored] public float Duration { get; set; } = 5;

    /// <summary>Particles that live at a time; those too many are not emitted.</summary>
    [Authored]
    public int MaxParticles
    {
        get;
        set => field = value <= MostParticles
            ? value
            : throw new ArgumentOutOfRangeException(nameof(value), $"{value} particles are too many for one system, the most are {MostParticles}");
    } = 200;

    [Authored] public float RateOverTime { get; set; } = 10;
    [Authored] public float RateOverDistance { get; set; }
    [Authored] public List<Burst> Bursts { get; set; } = [];

    [Authored] public FloatRange StartLifetime { get; set; } = new(1, 1);
    [Authored] public FloatRange StartSpeed { get; set; } = new(1, 1);
    [Authored] public FloatRange StartSize { get; set; } = new(0.2f, 0.2f);

    /// <summary>Degrees.</summary>
    [Authored] public FloatRange StartRotation { get; set; }

    /// <summary>Particles lie turned by these angles, as the object itself would, instead of facing the camera or tumbling.</summary>
    [Authored] public Vector3? StartAngles { get; set; }

    /// <summary>Particles begin between this colour and the next; while both are alike, writing this one sets both.</summary>
    [Authored]
    public Color StartColor
    {
        get => startColor;
        set
        {
            if (StartColorTo == startColor) StartColorTo = value;
            startColor = value;
        }
    }

    [Authored] public Color StartColorTo { get; set; } = Color.White;

    /// <summary>Particles take one colour or the other, and none between them.</summary>
    [Authored] public bool HasTwoColors { get; set; }

    /// <summary>A drift of all living particles, in units a second.</summary>
    [Authored] public Vector3 Velocity { get; set; }

    /// <summary>How far they stray to and fro on their way, as leaves, flakes and sparks do.</summary>
    [Authored] public float Flutter { get; set; }

    /// <summary>How their fall quickens, in units a second, each second.</summary>
    [Authored] public float Gravity { get; set; }

    /// <summary>Degrees a second.</summary>
    [Authored] public float RotationSpeed { get; set; }

    /// <summary>Size and alpha over the life, as shares of those at the start.</summary>
    [Authored] public Curve? SizeOverLife { get; set; }
    [Authored] public Curve? AlphaOverLife { get; set; }

    /// <summary>The colour to which each one fades over its life; without it they keep their own.</summary>
    [Authored] public Color? EndColor { get; set; }

    [Authored] public EmitterShape Shape { get; set; } = EmitterShape.Cone;
    [Authored] public Vector3 ShapeSize { get; set; } = Vector3.One;

    /// <summary>Particles stay in the world when the object moves on.</summary>
    [Authored] public bool InWorld { get; set; } = true;

    /// <summary>A mesh for each particle; without one they are quads that face the camera.</summary>
    [Authored] public Mesh? ParticleMesh { get; set; }

    /// <summary>Emitting, or with particles that still live, and not paused.</summary>
    public bool IsPlaying => (IsEmitting || count > 0) && !isPaused;
    public bool IsEmitting { get; private set; }
    public int ParticleCount => count;

    public override Bounds Bounds
    {
        get
        {
            if (count == 0) return new(Transform.Position, default);
            var box = Bounds.FromMinMax(lowest, highest);
            return InWorld ? box : Around(box, Space);
        }
    }

    private protected override string PlainShader => Shaders.Particle;

    /// <summary>Starts the emission or ends a pause; a system that emits already goes on. Does nothing on an object that is switched off.</summary>
    [SceneCallable]
    public void Play(bool withChildren = true)
    {
        if (withChildren) Tell(SceneObject, static system => system.Begin());
        else Begin();
    }

    /// <summary>Freezes emission and particles until it plays again.</summary>
    [SceneCallable]
    public void Pause(bool withChildren = true)
    {
        if (withChildren) Tell(SceneObject, static system => system.isPaused = true);
        else isPaused = true;
    }

    /// <summary>Gives all living particles this alpha; those to come have that of <see cref="StartColor"/>.</summary>
    public void SetLivingAlpha(float alpha)
    {
        foreach (ref var particle in particles.AsSpan(0, count)) particle.Color = particle.Color.WithAlpha(alpha);
    }

    /// <summary>Ends the emission; what lives lives on, unless cleared.</summary>
    [SceneCallable]
    public void Stop(bool withChildren = true, bool clear = false)
    {
        if (withChildren) Tell(SceneObject, clear ? static system => system.End(clear: true) : static system => system.End(clear: false));
        else End(clear);
    }

    [SceneCallable]
    public void Clear(bool withChildren = true)
    {
        if (withChildren) Tell(SceneObject, static system => system.count = 0);
        else count = 0;
    }

    [SceneCallable] public void Emit(int count) => Emit(count, null);

    /// <summary>Emits now; what is given replaces the system's own settings. Places and speeds are the world's while the particles are.</summary>
    public void Emit(int count, Vector3? position = null, Vector3? velocity = null, float? size = null, float? lifetime = null, Color? color = null)
    {
        if (!SceneObject.IsActiveInTree) return;
        Painter.AdvanceFromNow(this);
        for (var i = 0; i < count; i++)
        {
            if (!Spawn(Transform.Position, 0)) return;
            ref var particle = ref particles[this.count - 1];
            particle.Position = position ?? particle.Position;
            particle.Velocity = velocity ?? particle.Velocity;
            particle.Size = size ?? particle.Size;
            particle.Lifetime = lifetime ?? particle.Lifetime;
            particle.Color = color ?? particle.Color;
            Include(particle);
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlaysOnAwake && !isHidden) Begin();
        isHidden = false;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Where only the component is off, the particles live on unseen.
        isHidden = !IsEnabled;
        if (!isHidden) End(clear: true);
    }

    private static void Tell(SceneObject tree, Action<ParticleSystem> order)
    {
        if (tree.Get<ParticleSystem>() is { } system) order(system);
        foreach (var child in tree.ChildList) Tell(child, order);
    }

    /// <summary>A number of particles at one moment of each cycle.</summary>
    public readonly record struct Burst(float Time, int Count);
}

/// <summary>
/// Where particles begin and which way they go: from a point any way; outwards from the middle of a ball, of its upper half or of a flat
/// disc; from a disc upwards and apart; from a box straight up.
/// </summary>
public enum EmitterShape { Point, Sphere, Hemisphere, Cone, Box, Circle }

/// <summary>A value picked between two.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public float Pick() => Min + (Max - Min) * Chance.Value;
}
