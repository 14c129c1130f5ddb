using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// Emits particles in bursts, by time or by distance, and draws them. The scale of the object's parents does not change the size of particles.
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

    /// <summary>No particles are emitted while at least this many are alive.</summary>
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

    /// <summary>The rotation of new particles in degrees.</summary>
    [Authored] public FloatRange StartRotation { get; set; }

    /// <summary>
    /// The Euler angles of new particles in degrees. If null, flat particles face the camera, and solid ones rotate about a slanted axis.
    /// </summary>
    [Authored] public Vector3? StartAngles { get; set; }

    /// <summary>New particles get this colour, `StartColorTo` or a mixture of both. While both are equal, setting this one sets both.</summary>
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

    /// <summary>Whether new particles get one of the two start colours instead of a mixture.</summary>
    [Authored] public bool HasTwoColors { get; set; }

    /// <summary>A velocity that is added to that of all particles, in units a second.</summary>
    [Authored] public Vector3 Velocity { get; set; }

    /// <summary>How far particles sway to both sides of their path, in world units.</summary>
    [Authored] public float Flutter { get; set; }

    /// <summary>The downward acceleration in units per second squared. Without <see cref="InWorld"/>, its direction turns with the object.</summary>
    [Authored] public float Gravity { get; set; }

    /// <summary>The rotation speed of the particles in degrees a second.</summary>
    [Authored] public float RotationSpeed { get; set; }

    /// <summary>The size over the lifetime, as a factor on the start size; null keeps the size.</summary>
    [Authored] public Curve? SizeOverLife { get; set; }
    [Authored] public Curve? AlphaOverLife { get; set; }

    /// <summary>The colour to which particles fade over their lifetime; null keeps their start colour.</summary>
    [Authored] public Color? EndColor { get; set; }

    [Authored] public EmitterShape Shape { get; set; } = EmitterShape.Cone;
    [Authored] public Vector3 ShapeSize { get; set; } = Vector3.One;

    /// <summary>Whether particles stay in the world when the object moves.</summary>
    [Authored] public bool InWorld { get; set; } = true;

    /// <summary>The mesh of each particle; null draws flat quads.</summary>
    [Authored] public Mesh? ParticleMesh { get; set; }

    /// <summary>Whether the system is not paused and either emits or has living particles.</summary>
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

    /// <summary>Starts the emission, or continues after a pause. Starts nothing if the object is inactive.</summary>
    [SceneCallable]
    public void Play(bool withChildren = true)
    {
        if (withChildren) Tell(SceneObject, static system => system.Begin());
        else Begin();
    }

    /// <summary>Freezes the emission and all particles. <see cref="Play"/> continues them.</summary>
    [SceneCallable]
    public void Pause(bool withChildren = true)
    {
        if (withChildren) Tell(SceneObject, static system => system.isPaused = true);
        else isPaused = true;
    }

    /// <summary>Sets the alpha of all living particles. New particles are not affected.</summary>
    public void SetLivingAlpha(float alpha)
    {
        foreach (ref var particle in particles.AsSpan(0, count)) particle.Color = particle.Color.WithAlpha(alpha);
    }

    /// <summary>Ends the emission. Living particles remain until the end of their lifetime, unless `clear` is true.</summary>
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

    /// <summary>
    /// Emits particles immediately. Arguments that are not null replace the system's settings. The position, the velocity and the size are in world units
    /// if <see cref="InWorld"/> is true, otherwise in the object's space.
    /// </summary>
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
        // If the component is disabled but its object stays active, the particles continue invisibly.
        isHidden = !IsEnabled;
        if (!isHidden) End(clear: true);
    }

    private static void Tell(SceneObject tree, Action<ParticleSystem> order)
    {
        if (tree.Get<ParticleSystem>() is { } system) order(system);
        foreach (var child in tree.ChildList) Tell(child, order);
    }

    /// <summary>A number of particles that are emitted at one moment of each cycle.</summary>
    public readonly record struct Burst(float Time, int Count);
}

/// <summary>
/// Where particles begin and in which direction they move. Point: any direction. Sphere, Hemisphere and Circle: outwards from the middle. Cone: from
/// a disc upwards and apart. Box: straight up.
/// </summary>
public enum EmitterShape { Point, Sphere, Hemisphere, Cone, Box, Circle }

/// <summary>A range from which a random value is picked.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public float Pick() => Min + (Max - Min) * Chance.Value;
}
