using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The red kite that the line flies on a string. It has a face and a long tail with bows.</summary>
internal sealed class Kite(AutumnPaints paints, float beat)
{
    // Half the height of a kite of size 1, in world units.
    private const float Half = 8;

    /// <summary>The distance from the middle of a kite of size 1 to its lower tip, in world units.</summary>
    public const float Tip = 1.27f * Half;

    /// <summary>Builds the kite in the sky.</summary>
    /// <param name="poses">All positions. The first one applies at the start.</param>
    /// <param name="head">Returns the position of the line's head at a time, relative to the ring of the horizon.</param>
    /// <param name="tugs">The bars in which the hand pulls the string three times.</param>
    /// <param name="loose">The time span in which the string is torn.</param>
    /// <param name="scares">The time spans in which the kite is afraid.</param>
    /// <param name="turns">The time from which the kite turns with the sails of a mill, the duration and the number of quarter turns, and the distance
    /// from the hub.</param>
    /// <param name="rolls">The times at which the kite rolls over.</param>
    public SceneObject Flying(IReadOnlyList<KitePose> poses, Func<double, Vector3> head, IEnumerable<double> tugs, (double From, double To) loose,
        IReadOnlyList<(double From, double To)> scares, (double From, float Seconds, int Quarters, float Reach) turns,
        IEnumerable<double> rolls)
    {
        var piece = new SceneObject("Kite");
        var first = poses[0];
        var (way, length) = (piece.Part("Way", first.Place), Vector3.Distance(first.Place, head(0)));
        foreach (var pose in poses.Skip(1)) way.Floats(pose.Time, pose.Seconds, 1, pose.Place - first.Place, pose.Ease);
        var pulled = way.Part("Mill", new(0, -turns.Reach, 0)).Ticks(turns.From, turns.Seconds, turns.Quarters, new(0, 0, -90), Ease.Linear)
            .Part("Sail", new(0, turns.Reach, 0)).Part("Tugs", default);
        foreach (var tug in tugs) pulled.Floats(tug, beat / 3, 6, new(0, -2.4f, 0), Ease.OutQuad);

        // The string begins near the lower tip, so that it does not cross the face.
        var thread = pulled.Part("String", new(0, -Half * first.Size, 0));
        foreach (var pose in poses.Skip(1)) thread.Floats(pose.Time, pose.Seconds, 1, new(0, Half * (first.Size - pose.Size), 0), pose.Ease);
        thread.Add<LookAtHero>(static end => end.hero = true);
        var reach = thread.Part("Reach", default);
        foreach (var pose in poses.Skip(1))
            reach.Swells(pose.Time, pose.Seconds, 1, new(1, 1, Vector3.Distance(pose.Place, head(pose.Time + 0.5)) / length), pose.Ease);
        var cord = reach.Part("Cord", default);
        // The string is thicker at the far end, so that the string looks equally thick everywhere.
        cord.Solid("Cube", new(0, 0, length / 2), new(0.07f, 0.07f, length), paints.KiteTrim);
        cord.Solid("Cone 5", new(0, 0, length / 2), new(0.3f, length, 0.3f), paints.KiteTrim, new(90, 0, 0));
        piece.SwitchesOff(cord, loose.From, loose.To);

        var eye = pulled.Part("Faces the player", default);
        eye.Add<LookAtHero>(static kite => kite.camera = true);
        var cloth = eye.Part("Size", default, new(0, 180, 0));
        foreach (var roll in rolls) cloth.Ticks(roll, beat / 2, 4, new(0, 0, -90), Ease.Linear);
        cloth.Transform.LocalScale = new(first.Size);
        foreach (var pose in poses.Skip(1)) cloth.Swells(pose.Time, pose.Seconds, 1, new(pose.Size / first.Size), pose.Ease);
        AddCloth(cloth, 1, isAfraid: false, scares);
        return piece;
    }

    /// <summary>Builds a copy of the red kite without a string, for an object that carries the kite from `from` to `to`. Its lower tip is at the
    /// origin.</summary>
    public SceneObject Carried(double from, double to, float size, bool isAfraid = true)
    {
        var piece = new SceneObject("Carried kite");
        AddCloth(piece.Part("Goes", new(0, Tip * size, 0)).Leaves(to, new(0, 0.01f, 0), 0.02f).Part("Comes", default).Comes(from, default, 0.02f), size, isAfraid);
        return piece.Within(from, to);
    }

    // Adds the body, the face and the tail, which face -z.
    private void AddCloth(SceneObject place, float size, bool isAfraid, params IReadOnlyList<(double From, double To)> scares)
    {
        var silk = paints.Silk;
        var kite = place.Part("Cloth", default).Sways(0, 2 * beat, -1, new(0, 10, 9));
        kite.Transform.LocalScale = new(size * Half);
        Add("0,1.1 0.82,0.31 0,-1.27 -0.82,0.31", 0.02f, paints.KiteTrim);
        Add("0,1 0,0.3 -0.72,0.3", 0, silk[2]);
        Add("0,1 0.72,0.3 0,0.3", 0, silk[1]);
        Add("-0.72,0.3 0,0.3 0,-1.12", 0, silk[1]);
        Add("0,0.3 0.72,0.3 0,-1.12", 0, silk[0]);
        // The face is painted with a brush.
        var (glad, afraid) = (kite.Part("Glad", new(0, 0, -0.03f)), kite.Part("Afraid", new(0, 0, -0.03f)));
        (glad.IsActive, afraid.IsActive) = (!isAfraid, isAfraid);
        foreach (var side in new[] { -1, 1 })
        {
            Paint(glad, side, new(0.08f, 0.27f, 0.03f), new(0.14f, 0.38f, 0.08f), new(0.24f, 0.42f, 0.1f), new(0.35f, 0.37f, 0.08f), new(0.42f, 0.25f, 0.02f));
            Paint(afraid, side, new(0.42f, 0.47f, 0.03f), new(0.26f, 0.39f, 0.09f), new(0.09f, 0.31f, 0.07f));
            Paint(afraid, side, new(0.09f, 0.31f, 0.07f), new(0.26f, 0.25f, 0.09f), new(0.4f, 0.2f, 0.03f));
            kite.Board("0,0.07 0.1,0 0,-0.07 -0.1,0", new(side * 0.37f, 0.1f, -0.02f), 1, 1, 0.01f, silk[3]);
        }

        glad.Board("-0.26,0.1 -0.12,0.04 0,0.02 0.12,0.04 0.26,0.1 0.15,-0.12 0,-0.21 -0.15,-0.12", default, 1, 1, 0.01f, paints.KiteFace);
        glad.Board("-0.18,0.05 0,0 0.18,0.05 0.14,-0.03 0,-0.07 -0.14,-0.03", new(0, 0, -0.01f), 1, 1, 0.01f, paints.KiteTrim);
        afraid.Board(Ink.Stroke(new(-0.24f, -0.1f, 0.04f), new(-0.13f, 0.02f, 0.08f), new(0, -0.12f, 0.09f), new(0.13f, 0.02f, 0.08f), new(0.24f, -0.1f, 0.04f)),
            default, 1, 1, 0.01f, paints.KiteFace);
        foreach (var (from, to) in scares)
        {
            place.SwitchesOff(glad, from, to);
            place.SwitchesOn(afraid, from, to);
        }

        AddTail(kite.Part("Tail", new(0, -1.2f, 0.03f), new(0, 0, 62)));

        void Add(string outline, float away, Material paint) => kite.Board(outline, new(0, 0, away), 1, 1, 0.01f, paint);

        void Paint(SceneObject face, int side, params ReadOnlySpan<Vector3> stroke) =>
            face.Board(Ink.Stroke(stroke), default, side, 1, 0.01f, paints.KiteFace);
    }

    // Adds a chain of bows in which each bow swings a little later than the one before it.
    private void AddTail(SceneObject joint)
    {
        const int bows = 9;
        const float apart = 0.38f;
        for (var i = 0; i < bows; i++)
        {
            joint = joint.Part("Joint", i == 0 ? default : new(0, -apart, 0), new(0, 0, i < 4 ? -9 : 8))
                .Sways(0.14 * i + 0.01, beat, -1, new(0, 0, i == 0 ? 8 : 13));
            joint.Solid("Cube", new(0, -apart / 2, 0), new(0.035f, apart * 1.1f, 0.01f), paints.KiteTrim);
            var width = 0.3f - 0.014f * i;
            var bow = joint.Part("Bow", new(0, -apart, -0.01f));
            foreach (var side in new[] { -1, 1 })
                bow.Board("0,0.03 1,0.55 1,-0.55 0,-0.03", default, side * width, width, 0.01f, (i % 3) switch
                {
                    0 => paints.Bows[0],
                    1 => paints.Bows[1],
                    _ => paints.Silk[1],
                });
        }
    }
}
