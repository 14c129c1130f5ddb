using System.Numerics;
using System.Runtime.CompilerServices;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Builds a course from a script. The path follows from the taps of the song, and every level automatically gets its start, diamonds, crowns, marks,
/// borders and finish. The script describes the floor and the scenery. Everything is placed by the time of the song in seconds, which these members
/// return: <c>Bar(12.5)</c>, <c>Phrase(3)</c>, <c>Song.Taps</c>, <c>Beats(from, to)</c>.
/// <code>
/// course.Wear(paints.Phrases);                                                     // colours for each phrase
/// course.Floor(course.Phrase(2), width: 2.4f, drop: 2);                            // from the second phrase on
/// course.Raise(from, to, (from + 2, 6), (to, 0));                                  // a road in the air, which taps turn as on the ground
/// course.Jump(time, 1.2, height: 4, climb: 8);                                     // a leap onto higher ground
/// course.Land(paints.Ground, paints.Deep);                                         // the ground, once the floor is laid
/// course.PutFree(flora.Tree(time, 6, paints.Pale), time + 2, true, 2.2f, 6);       // on a free position, on the left if possible
/// course.Put(lamp, course.Left(course.Bar(12), 6).Up(1));                          // any object, 6 units beside the path and 1 unit above it
/// var gate = course.Solid("Cube", course.On(time).Up(4), new(6, 1, 1), material);  // a single shape, to which components can be added
/// gate.Comes(time - 1, from: new(0, 9, 0));                                        // comes from above, a second before the line
/// course.Obstacle("Prism 6", course.Right(time, 1), new(1, 2, 1), material);       // a deadly shape
/// </code>
/// <c>courses Piano --pictures out --at 12.5,30</c> writes the scene file, reports broken rules, and saves pictures.
/// </summary>
public sealed partial class CourseBuilder
{
    private const float DefaultWidth = 2.6f;

    private readonly CourseFloor floor;
    private readonly SceneObject[] phrases;
    private readonly List<SceneObject> things = [];
    private readonly List<double> trials = [];

    public CourseBuilder(string level) : this(level, SongMarks.Read(level)) { }

    internal CourseBuilder(string level, SongMarks song)
    {
        Song = song;
        Way = new(Song.Taps, Song.End);
        Detours = [.. Song.Gems.Select(gem => Detour.Around(gem, Song))];
        GemWay = new(Detour.Insert(Detours, Song.Taps), Song.End);
        floor = new(Way, new(0, DefaultWidth, 0, 1, Material("Ground"))) { Loops = [.. Detours.Select(static detour => (detour.Leave, detour.Join))] };
        Root = new(level);
        // One parent object for each phrase, named with the number of the phrase.
        phrases = [.. Song.Phrases.Select((_, index) => new SceneObject($"{index + 1}", Root))];
        foreach (var phrase in phrases) phrase.Add<ObstacleContainer>();
    }

    public SongMarks Song { get; }

    /// <summary>The path of the line. <see cref="GemWay"/> also takes every diamond beside the path.</summary>
    public CourseWay Way { get; }
    public CourseWay GemWay { get; }

    public SceneObject Root { get; }

    /// <summary>The parent of the marks on the corners, which players can enable.</summary>
    public Transform HintPath => (Root.Child("HintPath") ?? new SceneObject("HintPath", Root)).Transform;

    /// <summary>The distance of the camera at the start, as a multiple of the default one. For later distances, use <see cref="StepBack"/>.</summary>
    public float Zoom { get; set; } = 1.5f;

    /// <summary>The rotation of the camera about the line at the start, in degrees. For later views, use <see cref="Turn"/>.</summary>
    public Vector3 View { get; set; } = FirstView;

    /// <summary>Whether a golden gate stands behind the finish.</summary>
    public bool HasGoldenGate { get; set; } = true;

    /// <summary>The length of the visible lane behind the finish, in world units; null for a lane that ends in the fog.</summary>
    public float? StageLength { get; set; }

    /// <summary>Descriptions of the rules that this course violates.</summary>
    public IReadOnlyList<string> Problems => [.. CourseRules.Broken(this)];

    /// <summary>How the paths to the diamonds appear and disappear; null for no animation.</summary>
    public FloorMotion? SideMotion { get; set; }

    /// <summary>Diamonds appear at least this many seconds before the line reaches them; null for no animation.</summary>
    public double? GemLead { get; set; }

    /// <summary>Whether <see cref="GemLead"/> applies to the diamond at a time; null for all diamonds.</summary>
    public Predicate<double>? HasGemLead { get; set; }

    internal IReadOnlyList<Detour> Detours { get; }

    // The jumps into the air, with their heights above the straight line from start to end, and how much higher each ends.
    private readonly List<(double From, double To, float Height, float Climb)> leaps = [];

    /// <summary>The start and end times of the line's jumps into the air.</summary>
    internal List<(double From, double To)> Jumps { get; } = [];
    internal IReadOnlyList<FloorStyle> Floors => floor.Styles;

    /// <summary>The times at which trial runs end.</summary>
    internal IReadOnlyList<double> Trials => trials;

    /// <summary>The styles of the floor at the start and after each change of its height.</summary>
    internal IReadOnlyList<FloorStyle> Steps => [.. Floors.Where((style, index) => index == 0 || style.Height != Floors[index - 1].Height)];

    internal FloorStyle FloorAt(double time) => floor.At(time);

    /// <summary>The objects that were added with `Put` or `PutFree`.</summary>
    internal IReadOnlyList<SceneObject> Things => things;

    /// <summary>The duration of a quarter note in seconds.</summary>
    public float Beat => 60f / Song.Tempo;

    /// <summary>Returns the start of a bar in seconds. Bars count from 1; 2.5 is the middle of the second bar.</summary>
    public double Bar(double bar) => (bar - 1) * Song.BarLength;

    /// <summary>Returns the start of a phrase in seconds. Phrases count from 1.</summary>
    public double Phrase(int number) => Song.Phrases[number - 1].Time;

    /// <summary>Returns the number of the phrase at a time.</summary>
    public int PhraseAt(double time) => Math.Max(Array.FindLastIndex(Song.Phrases, phrase => phrase.Time <= time + 1e-6), 0) + 1;

    /// <summary>Returns the end of a phrase: the start of the next one, or the end of the level.</summary>
    public double PhraseEnd(int number) => number < Song.Phrases.Length ? Phrase(number + 1) : Song.End;

    /// <summary>Returns the times in a phrase at which a voice of the song begins a note.</summary>
    public IEnumerable<double> Notes(string voice, int phrase) => Song.Notes(voice, Phrase(phrase), PhraseEnd(phrase));

    public IEnumerable<double> Beats(double from, double to, double every = 1)
    {
        var step = every * 60 / Song.Tempo;
        for (var i = 0; from + i * step < to - 1e-6; i++) yield return from + i * step;
    }

    /// <summary>Loads a material from "content/materials". Scripts create the materials that only their level uses.</summary>
    public static Material Material(string name) =>
        Resources.Load<Material>("materials/" + name) ?? throw new ArgumentException($"There is no material {name}.");

    /// <summary>
    /// Changes the floor from a time on; omitted values stay the same. The line falls where the floor steps down. It climbs only with <see cref="Jump"/> and
    /// <see cref="Raise"/>. Call this before the first search for a free position.
    /// </summary>
    /// <param name="motion">How the pieces of the floor come and go. <see cref="Still"/> ends an earlier motion.</param>
    /// <param name="lead">The time in seconds from the moment at which a moving piece comes until the line reaches the piece; null for at least 1.8.</param>
    /// <param name="every">The duration in seconds of the longest pieces; null for pieces from corner to corner.</param>
    public void Floor(double from, float? width = null, float drop = 0, float? thickness = null, Material? material = null, FloorMotion? motion = null,
        double? lead = null, double? every = null)
    {
        RequireNoSearch();
        var last = floor.Styles[^1];
        var moves = motion ?? last.Motion;
        if (moves == Still) moves = null;
        // A new motion does not take over the rhythm of the last one.
        if (motion is null) (lead, every) = (lead ?? last.Lead, every ?? last.Every);
        floor.Change(new(from, width ?? last.Width, last.Height - drop, thickness ?? last.Thickness, material ?? last.Material, moves, lead, every));
    }

    /// <summary>The motion of a floor that is always there.</summary>
    public static FloorMotion Still { get; } = static (_, _, _) => { };

    /// <summary>Makes the line jump over a gap in the floor. The line needs a short stretch of ground before the next tap.</summary>
    /// <param name="height">The height of the jump above the straight line from its start to its end.</param>
    /// <param name="pad">The time in seconds before the jump in which another object seems to carry the line.</param>
    /// <param name="climb">How much higher the floor is behind the gap. It must be less than four times `height`.</param>
    public void Jump(double time, double seconds = 0.4, float height = 1.5f, double pad = 0, float climb = 0)
    {
        // The seconds of floor that are kept at each end of the gap, because the line's head extends beyond its centre.
        const double margin = 0.04;
        // Where the line lands higher, the kept floor would hover below the landing.
        floor.Open(time + margin - pad, time + seconds - (climb > 0 ? 0 : margin));
        Jumps.Add((time, time + seconds));
        leaps.Add((time, time + seconds, height, climb));
        var spot = On(time);
        if (pad == 0) AddLeapSign(time);
        var leap = Place(new SceneObject("Jump"), spot.Up(Head.Y).Straight);
        if (climb > 0)
        {
            Floor(time + seconds, drop: -climb);
            leap.Add<JumpRise>(rise => rise.height = climb);
        }

        leap.Add<PlayerJumpAnimator>(jump =>
        {
            jump.TriggerTime = (float)time;
            jump.isCalculateTime = false;
            jump.Direction = spot.Yaw > 0 ? GameCharacter.DIRECTION.RIGHT : GameCharacter.DIRECTION.LEFT;
            jump.jumpLenght = (float)seconds * Hero.SPEED;
            jump.jumpHeight = 4 * height / (jump.jumpLenght * jump.jumpLenght);
        });
    }

    /// <summary>Returns how high the line flies above the floor at a time; 0 outside of jumps.</summary>
    internal float LeapAt(double time)
    {
        var leap = leaps.FirstOrDefault(leap => time > leap.From && time < leap.To);
        if (leap.To == 0) return 0;
        var share = (float)((time - leap.From) / (leap.To - leap.From));
        return 4 * leap.Height * share * (1 - share) + leap.Climb * share;
    }

    /// <summary>Returns the spot in the middle of the path at a time.</summary>
    public Spot On(double time) => new(time, Way.At(time) with { Y = floor.HeightAt(time) }, Way.Yaw(Way.LegAt(time)));

    /// <summary>Returns the spot `away` units to the left of the path's edge.</summary>
    public Spot Left(double time, float away) => Side(time, true, away);

    public Spot Right(double time, float away) => Side(time, false, away);

    /// <summary>Returns the spot beside the path. Left and right are the sides that the player sees, even when the line runs back.</summary>
    public Spot Side(double time, bool isLeft, float away) => On(time).Moved((away + HalfWidth(time)) * (isLeft == Way.IsBack(time) ? 1 : -1), 0);

    /// <summary>Returns the spot that the line would reach without turning at `tap`, `away` units from the edge of the path.</summary>
    public Spot Beyond(double tap, float away)
    {
        var leg = Way.LegAt(tap) - 1;
        var ahead = Way.Heading(leg) * (away + floor.At(tap).Width / 2);
        return On(tap).Moved(ahead.X, ahead.Z);
    }

    public SceneObject Put(string template, Spot spot) =>
        Put(World.HasTemplate(template) ? World.Build(template)! : throw new ArgumentException($"There is no template {template}."), spot);

    /// <summary>Puts an object on a spot. Its parent is the object for the phrase at the spot's time.</summary>
    public SceneObject Put(SceneObject thing, Spot spot)
    {
        things.Add(thing);
        return Place(thing, spot);
    }

    /// <summary>Adds an object with this shape, which stands on the spot.</summary>
    public SceneObject Solid(string shape, Spot spot, Vector3 size, Material material)
    {
        var solid = new SceneObject(shape);
        solid.Transform.LocalScale = size;
        solid.Dress(shape, material);
        return Put(solid, spot.Up(size.Y / 2));
    }

    public SceneObject Obstacle(string shape, Spot spot, Vector3 size, Material material)
    {
        var solid = Solid(shape, spot, size, material);
        solid.Add<BoxCollider>();
        solid.Add<Obstacle>();
        return solid;
    }

    /// <summary>Triggers `thing` when the head of the line reaches the position that belongs to `time`, on any of the roads.</summary>
    public void Tell(SceneObject thing, double time)
    {
        const float allWays = 40;
        var wire = Place(new SceneObject("Wire"), On(time).Straight);
        AddVolume(wire, allWays);
        wire.Add<Trigger>(trigger => trigger.TrigerableContainer = thing);
    }

    private void RequireNoSearch([CallerMemberName] string caller = "")
    {
        if (beds is not null) throw new InvalidOperationException($"{caller} has to be called before the first object is put on a free position.");
    }

    // Half the width of the path along the x axis. The path runs diagonally.
    private float HalfWidth(double time) => floor.At(time).Width / MathF.Sqrt(2);

    private SceneObject PartAt(double time) => phrases[PhraseAt(time) - 1];

    private SceneObject Place(SceneObject thing, Spot spot, SceneObject? parent = null)
    {
        thing.SetParent(parent.OrNull() ?? PartAt(spot.Time), keepWorldPose: false);
        thing.Transform.LocalPosition = spot.Place;
        thing.Transform.LocalEulerAngles += new Vector3(0, spot.Yaw, 0);
        return thing;
    }
}
