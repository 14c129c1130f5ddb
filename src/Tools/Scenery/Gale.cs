using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A wind from the side to which the line turns. <see cref="Bends"/> and <see cref="Veers"/> make parts move in the wind. <see cref="Stream"/> builds
/// leaves and air around the camera. Call <see cref="Blow"/> after everything is placed, to connect the parts to the taps.
/// </summary>
internal static class Gale
{
    private const string Left = "Left", Right = "Right", Crown = "Crown";

    // Objects begin to move in the wind at most this many taps before their phrase. An odd number could reverse the wind in runs that continue from a
    // crown.
    private const int Foresight = 6;
    private const double Hindsight = 2.5;

    /// <summary>
    /// Makes a part lean from its foot, or swing from where it hangs. The part comes to rest at 70 % of `degrees`. A child called "Crown" leans by
    /// the same angle again.
    /// </summary>
    /// <param name="delay">Seconds until the wind reaches the part.</param>
    public static SceneObject Bends(this SceneObject part, float degrees, float delay = 0) => part.Yields("LocalEulerAngles.Z", degrees, delay);

    /// <summary>Makes a part turn to either side, like a weathercock.</summary>
    public static SceneObject Veers(this SceneObject part, float degrees, float delay = 0) => part.Yields("LocalEulerAngles.Y", -degrees, delay);

    public static void Blow(CourseBuilder course)
    {
        var taps = course.Song.Taps;
        var yielding = course.Things.SelectMany(static thing => thing.FindAll<Animator>(includeInactive: true)).Where(IsYielding);
        foreach (var group in yielding.ToLookup(animator => course.PhraseAt(animator.Transform.Position.Z / CourseWay.Ahead(1))))
        {
            var start = course.Phrase(group.Key);
            var first = taps.Count(tap => tap < start - 0.01);
            first = first > Foresight ? first - Foresight : first % 2;
            var from = first == 0 ? 0 : (taps[first - 1] + taps[first]) / 2;
            string[] sides = course.Way.Yaw(first + 1) > 0 ? [Left, Right] : [Right, Left];

            var piece = new SceneObject("Gale");
            var player = piece.Add<LevelPlayActionByInput>(player =>
                (player.playOrder, player.animationGroup) = (isPayingOne.PlayCycle, [.. sides.Select(side => Blown(group, side))]));
            // A reset leaves the parts in the pose before the second tap. This component is reset later, and moves them to the pose before the first
            // tap.
            piece.Add<LevelPlayActionByInput>(rest => rest.animationGroup = [Blown(group, sides[0])]);
            piece.Add<TimeAnimator>(moment => moment.TriggerTime = (float)from).OnTriggered.Wire(player, nameof(player.Activate));
            var end = piece.Add<TimeAnimator>(moment => moment.TriggerTime = (float)(course.PhraseEnd(group.Key) + Hindsight));
            end.OnTriggered.Wire(player, nameof(player.DisActivate));

            // Stops the animators of the phrase a few seconds after its end.
            var passed = course.Put(piece, course.On(start)).Parent!.Add<AnimatorEnabler>();
            end.OnTriggered.Wire(passed, nameof(passed.DisableAnims), false);
            end.OnReseted.Wire(passed, nameof(passed.EnableAnims));
        }
    }

    /// <summary>Moves a single object in one gust from the left at `time`.</summary>
    public static SceneObject Gust(this SceneObject thing, double time)
    {
        foreach (var animator in thing.FindAll<Animator>(includeInactive: true).Where(IsYielding)) animator.Plays(time, Right);
        return thing;
    }

    /// <summary>
    /// Builds leaves of each material and wisps of air that stream past the camera. During a run, the object moves with the camera: its position in the
    /// level becomes its position on the camera rig.
    /// </summary>
    public static SceneObject Stream(Material air, params ReadOnlySpan<Material> leaves)
    {
        var piece = new SceneObject("Stream");
        var wind = piece.Part("Wind", default);
        var first = AddLeaves(wind, leaves[0]);
        List<ParticleSystem> carried = [first];
        foreach (var material in leaves[1..]) carried.Add(AddLeaves(wind.Part("Leaves", default), material));
        carried.Add(wind.Part("Air", new(0, 2, 0)).Add<ParticleSystem>(streaks =>
        {
            streaks.SetLook(Mesh.Shape("Wisp"), air);
            streaks.SetEmitter(EmitterShape.Box, new(36, 8, 44));
            streaks.SetFlow(rate: 11, max: 20);
            streaks.SetStart(lifetime: new(0.7f, 1.2f), speed: new(0, 0), size: new(5, 10));
            streaks.StartAngles = new(-45, 0, 0);
            streaks.SizeOverLife = new(new(0, 0, 4, 4), new(0.4f, 1), new(1, 0, -2, -2));
            streaks.PlaysOnAwake = false;
        }));
        var zone = wind.Add<WindZone>(zone =>
        {
            zone.Carried = carried;
            zone.Strength = 13;
            zone.Agility = 5;
        });
        piece.Add<Leafes>(stream => (stream.LeafesParticles, stream.windZone) = (first, zone));
        return piece;
    }

    /// <summary>Builds fallen leaves in an area of `width` by `length`. They fly off when the line comes near.</summary>
    public static SceneObject Litter(int count, float width, float length, float size, Material leaves, bool isLeft)
    {
        var piece = new SceneObject("Litter");
        piece.Add<ParticleSystem>(litter =>
        {
            litter.SetLook(Mesh.Shape("Flake"), leaves);
            litter.SetEmitter(EmitterShape.Box, new(width, 0.02f, length));
            litter.IsLooping = false;
            litter.Duration = 0.1f;
            litter.SetFlow(rate: 0, max: count);
            litter.Bursts = [new(0, count)];
            litter.SetStart(lifetime: new(1, 2.2f), speed: new(1, 7), size: new(size * 0.6f, size));
            litter.StartRotation = new(0, 360);
            litter.StartAngles = new(0, 0, 4);
            litter.Velocity = new(isLeft ? -9 : 9, 0, 4);
            litter.Flutter = 0;
            litter.Gravity = 1;
            litter.SizeOverLife = new(new(0, 1), new(0.7f, 1), new(1, 0, -5, -5));
        });
        piece.Add<GroudLeaves>();
        return piece;
    }

    private static PlayAnimationGroup Blown(IEnumerable<Animator> things, string side) =>
        new() { animation = [.. things.Select(animator => new AnimatorInfo { animator = animator, needPlayName = side })] };

    private static bool IsYielding(Animator animator) => animator.States?.States is [{ Name: Left }, ..];

    /// <summary>Adds the swing of a part in the wind: beyond its final angle and back to it. `member` names an angle of its transform.</summary>
    private static SceneObject Yields(this SceneObject part, string member, float degrees, float delay)
    {
        var states = new AnimatorStates();
        foreach (var (name, side) in new[] { (Left, 1), (Right, -1) })
        {
            var clip = new AnimationClip { Name = name, Length = delay + 1 };
            clip.Tracks.Add(new("", member, Swing(side * degrees, delay)));
            if (part.Child(Crown) is not null) clip.Tracks.Add(new(Crown, member, Swing(side * degrees, delay + 0.08f)));
            states.States.Add(new(name, clip));
        }

        part.Add<Animator>(animator => (animator.States, animator.IsEnabled) = (states, false));
        return part;

        // 0.42 s after its beginning, a swing is already close to the angle at which the next swing begins, so a later tap causes no visible jump.
        static Curve Swing(float angle, float from) => new(new(from, -0.7f * angle), new(from + 0.2f, 1.1f * angle),
            new(from + 0.42f, 0.66f * angle), new(from + 0.68f, 0.74f * angle), new(from + 0.95f, 0.7f * angle));
    }

    private static ParticleSystem AddLeaves(SceneObject holder, Material material)
    {
        holder.Add<ParticleLimiter>(static limits => (limits.MaxParticlesPerLevel, limits.MaxEmmisionPerLevel) = ([14, 26, 40, 50], [5, 9, 14, 18]));
        return holder.Add<ParticleSystem>(leaves =>
        {
            leaves.SetLook(Mesh.Shape("Flake"), material);
            leaves.SetEmitter(EmitterShape.Box, new(44, 12, 52));
            leaves.SetFlow(rate: 18, max: 50);
            leaves.SetStart(lifetime: new(1.6f, 2.8f), speed: new(-1.5f, 0.5f), size: new(0.4f, 0.85f));
            leaves.Velocity = new(0, -1.2f, 0);
            leaves.Flutter = 0.5f;
            leaves.RotationSpeed = 280;
            leaves.StartRotation = new(0, 360);
            leaves.SizeOverLife = new(new(0, 0, 8, 8), new(0.15f, 1), new(0.85f, 1), new(1, 0, -8, -8));
            leaves.PlaysOnAwake = false;
        });
    }
}
