namespace Segno.Game;

/// <summary>
/// Builds the head of a skin. The z axis of its body points in the direction of the line. `Lag` makes the body follow each turn with a delay.
/// <code>
/// var hat = new HeadBuilder&lt;CustomizedHead>("Hat");
/// hat.Body.Solid("Cone 12", new(0, 0.3f, 0), new(1, 1.4f, 1), HeadPaint.Matte("6A3FB5"));
/// hat.Burst(hat.Head.OnDirectionChanged, 6).Shows("Star 5", "FFD75E");
/// </code>
/// </summary>
internal sealed class HeadBuilder<T> where T : CustomizedHead, new()
{
    // The size into which `Thumb` fits the body, in interface units.
    private const float ThumbWidth = 224;
    private const float ThumbHeight = 196;
    private static readonly Vector3 ThumbAngles = new(-32, 0, 0);

    // Heads are enlarged, because details would be too small for the camera of a run.
    private const float Size = 1.15f;

    private readonly SceneObject strewn;

    public HeadBuilder(string name)
    {
        Root = new(name);
        Head = Root.Add<T>();
        var swing = Root.Part("Swing", default);
        Lag = swing.Add<DirectRotateHead>();
        // The line moves along its local -x axis, but the body looks along z.
        Body = swing.Part("Body", new(0, (Size - 1) / 2, 0), new(0, -90, 0));
        Body.Transform.LocalScale = new(Size);

        strewn = Root.Part("Strewn", default, new(0, -90, 0));
        var all = strewn.Add<ParticlesController>();
        Head.OnHeroStarted.Wire(all, nameof(all.PlayParticles));
        Head.OnHeroStopped.Wire(all, nameof(all.StopParticles), false);
        Head.OnClear.Wire(all, nameof(all.StopParticles), true);
    }

    public SceneObject Root { get; }
    public T Head { get; }
    public DirectRotateHead Lag { get; }
    public SceneObject Body { get; }

    /// <summary>Drops `perUnit` particles for each unit that the line moves; each one lives for at most `seconds`.</summary>
    public ParticleSystem Strew(float perUnit, float seconds, float size)
    {
        var things = AddParticles(seconds, size);
        things.IsLooping = true;
        things.RateOverDistance = perUnit;
        things.StartSpeed = default;
        things.MaxParticles = (int)(perUnit * seconds * Hero.SPEED) + 8;
        return things;
    }

    /// <summary>Throws `count` particles up each time the signal is raised.</summary>
    public ParticleSystem Burst(Signal moment, int count, float seconds = 0.7f, float size = 0.3f)
    {
        var things = AddParticles(seconds, size);
        things.StartSpeed = new(3, 7);
        things.Gravity = 12;
        things.MaxParticles = count * 8;
        (things.Shape, things.ShapeSize) = (EmitterShape.Hemisphere, new(0.6f));
        moment.Wire(things, nameof(things.Emit), count);
        return things;
    }

    /// <summary>Makes a part of the head draw a ribbon through the air.</summary>
    public void AddRibbon(SceneObject part, string color, float width, float seconds)
    {
        var ribbon = part.Add<TrailRenderer>(ribbon =>
        {
            ribbon.StartWidth = width;
            ribbon.Lifetime = seconds;
            ribbon.StartColor = HeadPaint.Read(color);
            ribbon.EndColor = HeadPaint.Read(color).WithAlpha(0);
        });
        Head.OnHeroStarted.Wire(ribbon, nameof(ribbon.Clear));
        Head.OnClear.Wire(ribbon, nameof(ribbon.Clear));
    }

    /// <summary>Animates the parts of the body: `idle` plays by default, `turn` at each turn, and `death` when the line dies.</summary>
    public Animator Moves(AnimationClip idle, AnimationClip? turn = null, AnimationClip? death = null)
    {
        var states = new AnimatorStates { Default = idle.Name };
        states.States.Add(new(idle.Name, idle));
        var animator = Body.Add<Animator>(animator => animator.States = states);
        Add(turn, Head.OnDirectionChanged, comesBack: true);
        Add(death, Head.OnKilled, comesBack: false);
        Head.OnClear.Wire(animator, nameof(animator.Rebind));
        return animator;

        void Add(AnimationClip? clip, Signal moment, bool comesBack)
        {
            if (clip is null) return;
            clip.IsLooping = false;
            states.States.Add(new(clip.Name, clip));
            states.Transitions.Add(new(null, clip.Name, clip.Name, Seconds: 0.04f));
            if (comesBack) states.Transitions.Add(new(clip.Name, idle.Name));
            moment.Wire(animator, nameof(animator.SetTrigger), clip.Name);
        }
    }

    /// <summary>Turns the body alone into a small model for the interface. At a `turn` of 180 degrees the body looks at the player.</summary>
    public SceneObject Thumb(float turn = 145)
    {
        var root = SceneObject.Rect(Root.Name + "Thumb");
        var stage = root.Part("Stage", default, ThumbAngles);
        // Keep only the components that draw and animate the body. Others are made for a run; ribbons, for example, would react to the scrolling list.
        foreach (var part in Body.FindAll<Component>(includeInactive: true))
            if (part is not (Transform or MeshRenderer or Animator or SimpleRotate)) part.RemoveNow();
        Body.SetParent(stage, keepWorldPose: false);
        Body.Transform.LocalPosition = default;
        Body.Transform.LocalEulerAngles = new(0, turn, 0);
        Fit(stage.Transform);
        return root;
    }

    private void Fit(Transform stage)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var part in Body.FindAll<MeshRenderer>())
            foreach (var corner in part.Mesh.Vertices)
            {
                var place = part.Transform.ToWorld(corner);
                (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
            }

        var scale = Math.Min(ThumbWidth / (high.X - low.X), ThumbHeight / (high.Y - low.Y));
        (stage.LocalScale, stage.LocalPosition) = (new(scale), (low + high) * (-scale / 2) * new Vector3(1, 1, 0));
    }

    private ParticleSystem AddParticles(float seconds, float size)
    {
        var things = new SceneObject("Particles", strewn).Add<ParticleSystem>();
        things.PlaysOnAwake = false;
        things.IsLooping = false;
        things.RateOverTime = 0;
        (things.StartLifetime, things.StartSize) = (new(seconds * 0.75f, seconds), new(size * 0.7f, size));
        things.SizeOverLife = new([new(0, 1, 0, 0), new(0.6f, 0.9f, 0, 0), new(1, 0, -3, 0)]);
        return things;
    }
}
