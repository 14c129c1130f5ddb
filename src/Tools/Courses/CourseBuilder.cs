using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The language of course scripts. The way follows from the song's taps, and every level gets its start, diamonds, crowns, marks, borders
/// and finish by itself; a script says what the floor is like and what stands beside it. All is placed by song time, in seconds, which one
/// asks for: <c>Bar(12.5)</c>, <c>Phrase(3)</c>, <c>Song.Taps</c>, <c>Beats(from, to)</c>.
/// <code>
/// course.Wear(paints.Phrases);                                                     // a look for each phrase
/// course.Floor(course.Phrase(2), width: 2.4f, drop: 2);                            // from the second phrase on
/// course.Land(paints.Ground, paints.Deep);                                         // the ground, once the floor is laid
/// course.PutFree(flora.Tree(time, 6, paints.Pale), time + 2, true, 2.2f, 6);       // on the nearest free place to the left
/// course.Put("Scenery/Lamp", course.Left(course.Bar(12), 6).Up(1));                // a template, 6 units out
/// var gate = course.Solid("Cube", course.On(time).Up(4), new(6, 1, 1), material);  // a plain shape; components can be added to it
/// gate.Comes(time - 1, from: new(0, 9, 0));                                        // and there it comes, a second before the line
/// course.Obstacle("Prism 6", course.Right(time, 1), new(1, 2, 1), material);       // a shape that is deadly
/// </code>
/// <c>courses Piano --pictures out --at 12.5,30</c> writes the scene file, says what breaks the rules of a fair course, and shows it.
/// </summary>
public sealed partial class CourseBuilder
{
    private const float UsualWidth = 2.6f;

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
        floor = new(Way, new(0, UsualWidth, 0, 1, Material("Ground"))) { Loops = [.. Detours.Select(static detour => (detour.Leave, detour.Join))] };
        Root = new(level);
        // Their names are their numbers in the order of the course.
        phrases = [.. Song.Phrases.Select((_, index) => new SceneObject($"{index + 1}", Root))];
        foreach (var phrase in phrases) phrase.Add<ObstacleContainer>();
    }

    public SongMarks Song { get; }

    /// <summary>The way past the taps, and the one that also takes every diamond beside the path.</summary>
    public CourseWay Way { get; }
    public CourseWay GemWay { get; }

    public SceneObject Root { get; }

    /// <summary>Above the marks on the corners, which players may switch on.</summary>
    public Transform HintPath => (Root.Child("HintPath") ?? new SceneObject("HintPath", Root)).Transform;

    /// <summary>How far the camera stands off, as a multiple of the usual distance.</summary>
    public float Zoom { get; set; } = 1.5f;

    /// <summary>Degrees by which the view of the start is turned about the line; <see cref="Turn"/>
    /// changes it on the way, at the latest with the first tap.</summary>
    public Vector3 View { get; set; } = FirstView;

    /// <summary>Broken rules of a fair course, a line each.</summary>
    public IReadOnlyList<string> Problems => [.. CourseRules.Broken(this)];

    /// <summary>How the ways past the diamonds come; without it they are there all the time.</summary>
    public FloorMotion? SideMotion { get; set; }

    /// <summary>Seconds by which diamonds come ahead of the line; without it they are there all the time.</summary>
    public double? GemLead { get; set; }

    internal IReadOnlyList<Detour> Detours { get; }

    /// <summary>When the line cannot turn, since it is in the air.</summary>
    internal List<(double From, double To)> Jumps { get; } = [];
    internal IReadOnlyList<FloorStyle> Floors => floor.Styles;

    /// <summary>Where trials end.</summary>
    internal IReadOnlyList<double> Trials => trials;

    /// <summary>Where the floor begins, and wherever it steps down.</summary>
    internal IReadOnlyList<FloorStyle> Steps => [.. Floors.Where((style, index) => index == 0 || style.Height != Floors[index - 1].Height)];

    internal FloorStyle FloorAt(double time) => floor.At(time);

    /// <summary>Objects that the script has placed.</summary>
    internal IReadOnlyList<SceneObject> Things => things;

    /// <summary>Seconds of a quarter note.</summary>
    public float Beat => 60f / Song.Tempo;

    /// <summary>Start of a bar, counted from 1; 2.5 is the middle of the second.</summary>
    public double Bar(double bar) => (bar - 1) * Song.BarLength;

    /// <summary>Start of a phrase, counted from 1.</summary>
    public double Phrase(int number) => Song.Phrases[number - 1].Time;

    /// <summary>Number of the phrase that is heard at a moment.</summary>
    public int PhraseAt(double time) => Math.Max(Array.FindLastIndex(Song.Phrases, phrase => phrase.Time <= time + 1e-6), 0) + 1;

    /// <summary>When a phrase ends: where the next one begins, or the level.</summary>
    public double PhraseEnd(int number) => number < Song.Phrases.Length ? Phrase(number + 1) : Song.End;

    /// <summary>Moments of a phrase at which a voice of the song begins a note.</summary>
    public IEnumerable<double> Notes(string voice, int phrase) => Song.Notes(voice, Phrase(phrase), PhraseEnd(phrase));

    public IEnumerable<double> Beats(double from, double to, double every = 1)
    {
        var step = every * 60 / Song.Tempo;
        for (var i = 0; from + i * step < to - 1e-6; i++) yield return from + i * step;
    }

    /// <summary>A material from "content/materials"; what belongs to this level alone is simply made here.</summary>
    public static Material Material(string name) =>
        Resources.Load<Material>("materials/" + name) ?? throw new ArgumentException($"There is no material {name}.");

    /// <summary>Changes the floor from a moment on; what is not named stays as it was. The line falls where it lies lower, and cannot climb.</summary>
    public void Floor(double from, float? width = null, float drop = 0, float? thickness = null, Material? material = null, FloorMotion? motion = null)
    {
        var last = floor.Styles[^1];
        floor.Change(new(from, width ?? last.Width, last.Height - drop, thickness ?? last.Thickness, material ?? last.Material, motion ?? last.Motion));
    }

    /// <summary>The line leaps over a gap in the floor, and needs a moment of ground before the next tap.</summary>
    /// <param name="pad">Seconds before the leap in which something else seems to bear it.</param>
    public void Jump(double time, double seconds = 0.4, float height = 1.5f, double pad = 0)
    {
        // As far as the head reaches there is floor.
        const double margin = 0.04;
        floor.Open(time + margin - pad, time + seconds - margin);
        Jumps.Add((time, time + seconds));
        var spot = On(time);
        if (pad == 0) AddLeapSign(time);
        Place(new SceneObject("Jump"), spot.Up(Head.Y).Straight).Add<PlayerJumpAnimator>(jump =>
        {
            jump.TriggerTime = (float)time;
            jump.isCalculateTime = false;
            jump.Direction = spot.Yaw > 0 ? GameCharacter.DIRECTION.RIGHT : GameCharacter.DIRECTION.LEFT;
            jump.jumpLenght = (float)seconds * Hero.SPEED;
            jump.jumpHeight = 4 * height / (jump.jumpLenght * jump.jumpLenght);
        });
    }

    /// <summary>The middle of the path.</summary>
    public Spot On(double time) => new(time, Way.At(time) with { Y = floor.HeightAt(time) }, Way.Yaw(Way.LegAt(time)));

    /// <summary>Beside the path, so far from its edge.</summary>
    public Spot Left(double time, float away) => Side(time, true, away);

    public Spot Right(double time, float away) => Side(time, false, away);

    /// <summary>As the player sees it.</summary>
    public Spot Side(double time, bool isLeft, float away) => On(time).Moved((away + HalfWidth(time)) * (isLeft == Way.IsBack(time) ? 1 : -1), 0);

    /// <summary>Where the line would go on if it did not turn, so far from the edge.</summary>
    public Spot Beyond(double tap, float away)
    {
        var leg = Way.LegAt(tap) - 1;
        var ahead = Way.Heading(leg) * (away + floor.At(tap).Width / 2);
        return On(tap).Moved(ahead.X, ahead.Z);
    }

    public SceneObject Put(string template, Spot spot) =>
        Put(World.HasTemplate(template) ? World.Build(template)! : throw new ArgumentException($"There is no template {template}."), spot);

    /// <summary>Puts anything onto a spot, as part of the phrase in which it is passed.</summary>
    public SceneObject Put(SceneObject thing, Spot spot)
    {
        things.Add(thing);
        return Place(thing, spot);
    }

    /// <summary>Stands on its spot.</summary>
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

    /// <summary>Tells a thing that can be triggered when the head of the line gets there, on whatever way.</summary>
    public void Tell(SceneObject thing, double time)
    {
        const float allWays = 40;
        var wire = Place(new SceneObject("Wire"), On(time).Straight);
        AddVolume(wire, allWays);
        wire.Add<Trigger>(trigger => trigger.TrigerableContainer = thing);
    }

    // At its depth: the path runs slanting.
    private float HalfWidth(double time) => floor.At(time).Width / MathF.Sqrt(2);

    private SceneObject PartAt(double time) => phrases[PhraseAt(time) - 1];

    private SceneObject Place(SceneObject thing, Spot spot, SceneObject? parent = null)
    {
        thing.SetParent(parent.OrNone() ?? PartAt(spot.Time), keepWorldPose: false);
        thing.Transform.LocalPosition = spot.Place;
        thing.Transform.LocalEulerAngles += new Vector3(0, spot.Yaw, 0);
        return thing;
    }
}
