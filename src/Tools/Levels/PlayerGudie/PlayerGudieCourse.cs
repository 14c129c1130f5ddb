using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A blue drawing sheet: a pencil runs ahead and fills in the path, and each note turns white strokes into a thing.</summary>
internal sealed partial class PlayerGudieCourse
{
    // From the note with which a thing comes to the moment at which the line passes it.
    private const double Lead = 1.3;

    private readonly CourseBuilder course;
    private readonly PlayerGudiePaints paints = new();
    private readonly float beat;
    private readonly Flora flora;

    private PlayerGudieCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        flora = new(beat, paints.Leaf, paints.Roof, paints.Wall, paints.Sun, paints.Wood);
    }

    public static void Build(CourseBuilder course) => new PlayerGudieCourse(course).Draw();

    private void Draw()
    {
        course.Depth = PathHeight;
        course.Zoom = 1.7f;
        course.Floor(0, width: 3.2f, thickness: PathHeight, motion: FillIn);
        course.SideMotion = FillIn;
        course.Wear(paints.Phrases);
        TurnTheView();
        course.Land(paints.Ground);
        RuleTheSheet();
        AddPencil();
        AddTitle();
        AddPercents();
        AddDots();
        AddThings();
    }

    // On long straight pieces the view swings a little towards the next turn, like a cradle.
    private void TurnTheView()
    {
        float[] pitches = [-2, -4, 8, -9, -12, -12];
        const float aside = 18;
        double[] corners = [.. course.Way.Corners];
        for (var i = 1; i < corners.Length - 1; i++)
        {
            var isLong = corners[i + 1] - corners[i] > 1.5;
            course.Turn(corners[i] - 0.4, new(pitches[course.PhraseAt(corners[i]) - 1], !isLong ? 0 : i % 2 == 0 ? aside : -aside, 0), 1.8f);
        }
    }

    private void RuleTheSheet()
    {
        const float square = 4, width = 200, stretch = 60;
        var sheet = new SceneObject("Sheet");
        sheet.Add<StaticObjectsContainer>();
        var (from, to) = (-stretch, CourseWay.Ahead(course.Song.End + 10));
        for (var z = from; z < to; z += square)
        {
            if (z % stretch == 0)
                for (var x = -width / 2; x <= width / 2; x += square) sheet.Solid("Plane", new(x, 0, z + stretch / 2), new(Thickness(x), 1, stretch), paints.Grid);
            sheet.Solid("Plane", new(0, 0, z), new(width, 1, Thickness(z)), paints.Grid);
        }

        course.Put(sheet, course.On(0).Straight with { Place = new(0, 0.02f - PathHeight, 0) });

        static float Thickness(float place) => place % (5 * square) == 0 ? 0.16f : 0.06f;
    }

    // Each note of the tune makes one real, to the left and to the right in turn.
    private void AddThings()
    {
        var phrases = new (string Voice, Func<double, SceneObject>[] Things)[]
        {
            ("box", [t => House(t, 3.4f), Fir, t => flora.Flower(t, 2, 1.4f, paints.Sun), t => flora.Tree(t, 4.4f, paints.Leaf), Fir]),
            ("box", [t => House(t, 3.8f), Fir, t => flora.Tree(t, 4.8f, paints.Roof), t => flora.Bush(t, 1, 2, paints.Leaf), t => House(t, 3), t => Fair.Flag(beat, 4, paints.Wood, paints.Sun), Fir, t => flora.Flower(t, 2, 1.4f, paints.Wall)]),
            ("clarinet", [_ => Waters.Boat(beat, 1.7f, paints.Roof, paints.Wood, paints.Wall), _ => Buoy(), _ => Town.Tower(beat, 2, 6, paints.Wall, paints.Roof, paints.Sun), _ => Buoy(), _ => Waters.Boat(beat, 1.3f, paints.Sun, paints.Wood, paints.Wall)]),
            ("box", [t => Drawings.Windmill(t, 3 * beat, 12, 5, paints.Wall, paints.Roof, paints.Sun), Fir, t => flora.Tree(t, 4.8f, paints.Sun), t => flora.Bush(t, 1, 2.2f, paints.Leaf), Fir]),
            ("box", [t => Fair.Tent(beat, 4.4f, 4.6f, paints.Wall, paints.Roof, paints.Sun), _ => Drawings.Balloon(beat, 1.7f, 2, paints.Roof, paints.Sun, paints.Wood), t => House(t, 3.6f), t => flora.Tree(t, 4.8f, paints.Roof), _ => Drawings.Balloon(beat, 1.5f, 1.6f, paints.Sun, paints.Roof, paints.Wood)]),
            ("box", [t => flora.Tree(t, 4.8f, paints.Sun), t => House(t, 4), _ => Drawings.Balloon(beat, 1.7f, 2, paints.Wall, paints.Roof, paints.Wood)]),
        };
        foreach (var (i, (voice, things)) in phrases.Index())
            foreach (var (n, note) in course.Notes(voice, i + 1).Index())
                Add(things[n % things.Length], note, n % 2 == 0);

        // The strings pluck small ones out of the sheet.
        Func<double, SceneObject>[] small = [t => flora.Daisy(t, 1.5f, paints.Wall), t => Rocks.Boulder((int)(t * 10), 1.2f, paints.Wall), t => flora.Flower(t, 1.3f, 0.9f, paints.Roof), t => Woods.Grass((int)(t * 10), beat, 1.4f, paints.Leaf)];
        foreach (var (n, note) in course.Song.Notes("pizzicato").Concat(course.Song.Notes("harp")).Distinct().Order().Index())
            if (course.PhraseAt(note) != 3) Add(small[n % small.Length], note, n % 2 == 1);

        SceneObject House(double time, float size) => Town.House(time, size, size * 1.25f, paints.Wall, paints.Roof, paints.Sun);
        SceneObject Fir(double time) => Garden.Fir(time, beat / 4, 4.4f, paints.Wood, paints.Leaf);
        SceneObject Buoy() => Waters.Buoy(0, beat, 1.2f, paints.Roof, paints.Wall, Color.White);
    }

    private void Add(Func<double, SceneObject> make, double note, bool isLeft)
    {
        // What would come with the first beat is seen as a drawing, too.
        var time = Math.Max(note, 0.05);
        course.PutFree(make(time).Drafted(time, paints.Chalk, paints.Deep), note + Lead, isLeft, nearest: 0.8f, farthest: 12);
    }
}
