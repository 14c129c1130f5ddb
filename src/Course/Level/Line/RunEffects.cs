/*
 * Builds four particle systems and fires them in single bursts when the line turns, dies or
 * reaches the end of the level. Awake creates the systems and subscribes to the level's events;
 * Start then subscribes to the line's turns. Other code can also call Flash, as the shield rescue
 * does when it puts the line back. Two tweens animate the visible head, and their handles are kept
 * so that a new tap or a level reset can stop them.
 */
namespace Segno.Game;

/// <summary>Visual effects of a run, such as rings for taps, splinters for a crash and confetti at the finish.</summary>
public sealed class RunEffects : Component
{
    private const float Swelling = 1.35f;
    private const float SwellSeconds = 0.24f;
    private const float TumbleSeconds = 1.2f;

    // The velocity added to a falling head, in world units per second. With gravity alone, it would fall too slowly.
    private static readonly Vector3 Plunge = new(0, -9, 0);

    // The offset from the centre of the head to just above the ground.
    private static readonly Vector3 Foot = new(0, -0.46f, 0);

    private ParticleSystem rings = null!;
    private ParticleSystem flashes = null!;
    private ParticleSystem splinters = null!;
    private ParticleSystem confetti = null!;
    private Tween? swelling;
    private Tween? tumbling;

    public static RunEffects? Instance => SceneSingleton<RunEffects>.Instance;

    /// <summary>Shows an expanding ring that faces the player.</summary>
    public void Flash(Vector3 position, Color color) =>
        flashes.Emit(1, position: position, velocity: Vector3.Zero, color: Color.Lerp(color, Color.White, 0.35f));

    /// <summary>Confirms a tap: shows a ring below the head and enlarges the head for a moment.</summary>
    public void AnswerTap()
    {
        // Without a line there is no head to enlarge, so the tap goes unanswered.
        if (GameCharacter.Instance is not { } line) return;
        rings.Emit(1, position: line.GetPosition + Foot, velocity: Vector3.Zero);
        // Stops the previous tween first, because two tweens would write the same scale. Each tap
        // restarts at 1.35, so quick taps do not add up.
        swelling?.Kill();
        var head = line.HeroObject.Head.Transform;
        head.LocalScale = new(Swelling);
        swelling = Tween.Scale(this, head, 1, SwellSeconds);
    }

    protected override void Awake()
    {
        rings = AddRings("Rings", 0.45f, 3.4f);
        // Lays the tap rings flat on the ground. The flashes come from the same helper but are not
        // turned.
        rings.StartAngles = new(90, 0, 0);
        flashes = AddRings("Flashes", 0.5f, 5);
        splinters = Add("Splinters", new(0.4f, 0.9f), new(4, 11), new(0.08f, 0.26f), 18);
        (splinters.ParticleMesh, splinters.SharedMaterial) = (Mesh.Shape("Cube"), new(Shaders.Diffuse));
        confetti = Add("Confetti", new(1.5f, 3), new(5, 13), new(0.12f, 0.3f), 9);
        Listen(LevelBase.LevelHeroKilled, OnHeroKilled);
        Listen(LevelBase.LevelResetedEvent, _ => StopTumbling());
        Listen(LevelBase.LevelReached100Event, OnEndReached);
    }

    protected override void Start()
    {
        if (GameCharacter.Instance is { } line)
            Listen(line.OnDirectionChanged, _ =>
            {
                // A change of direction before the run has started is not answered.
                if (line.Started) AnswerTap();
            });
    }

    private ParticleSystem AddRings(string name, float seconds, float size)
    {
        // Equal limits give each ring the same lifetime and size. With no speed and no gravity, it
        // stays where it was emitted.
        var system = Add(name, new(seconds, seconds), default, new(size, size), 0);
        system.SharedMaterial = new(Shaders.Particle) { Texture = Resources.Load<Sprite>("pictures/ring")?.TextureFor(128) };
        // Replaces the shrinking curve from Add with a growing one: a tap ring of size 3.4 starts
        // at 0.3 × 3.4 = 1.02.
        system.SizeOverLife = new([new(0, 0.3f, 2.2f, 2.2f), new(1, 1, 0, 0)]);
        system.AlphaOverLife = new([new(0, 0.9f, 0, 0), new(1, 0, -0.9f, 0)]);
        return system;
    }

    private ParticleSystem Add(string name, FloatRange lifetime, FloatRange speed, FloatRange size, float gravity) =>
        new SceneObject(name, SceneObject).Add<ParticleSystem>(burst =>
        {
            burst.PlaysOnAwake = false;
            burst.IsLooping = false;
            // At rate 0 nothing flows by itself, so particles appear only through Emit.
            burst.SetFlow(rate: 0, max: 120);
            burst.SetStart(lifetime, speed, size);
            burst.Gravity = gravity;
            burst.SetEmitter(EmitterShape.Hemisphere, new(0.6f));
            burst.StartRotation = new(0, 360);
            burst.RotationSpeed = 400;
            burst.SizeOverLife = new([new(0, 1, 0, 0), new(0.6f, 0.9f, 0, 0), new(1, 0, -3, 0)]);
        });

    private void OnHeroKilled(LevelBase level)
    {
        if (!level.IsPlaying || GameCharacter.Instance?.HeroObject.OrNull() is not { } hero) return;
        if (hero.HasFallen)
        {
            SoundCenter.Instance?.PlaySound("Fall", hero.Transform.Position);
            hero.Velocity += Plunge;
            tumbling?.Kill();
            // Turns only the visible head, a child of the object that carries the colliders.
            tumbling = Tween.LocalRotation(this, hero.Head.Transform, new Vector3(720, 0, 360), TumbleSeconds, RotateMode.FastBeyond360).SetEase(Ease.Linear);
            return;
        }

        // Splinters need something that the head crashed into.
        if (hero.KilledBy == null) return;
        // Moves the emitter first, because this Emit call passes no position.
        splinters.Transform.Position = hero.Transform.Position;
        splinters.Emit(26, color: hero.HeroMaterial?.Color);
    }

    private void StopTumbling()
    {
        // The handle stays set after the tween has ended, so a reset also straightens a head that
        // has finished tumbling.
        if (tumbling is null) return;
        tumbling.Kill();
        tumbling = null;
        // Killing the tween can leave the head at any angle.
        if (GameCharacter.Instance?.HeroObject.OrNull() is { } hero) hero.Head.Transform.LocalRotation = Quaternion.Identity;
    }

    private void OnEndReached(LevelBase level)
    {
        if (GameCharacter.Instance?.HeroObject.OrNull() is not { } hero) return;
        confetti.Transform.Position = hero.Transform.Position;
        // Four colours of 22 pieces make 88, which fits within the system's maximum of 120.
        foreach (var color in (ReadOnlySpan<Color>)[Color.White, Style.Crown, Style.Diamond, Style.Heart]) confetti.Emit(22, color: color);
        // Play the sound of the third crown, because completing the level earns it.
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.CrownCollected3, SoundCenter.Pitch(level.starsController.OrNull()?.FinishTone ?? 0));
    }
}
