using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A walrus that lacks its left tusk. It sits upright, faces the player and watches the line. At size 1 it is about eleven units high.
/// </summary>
internal sealed class Walrus
{
    // Smooth bodies through ellipses, from below to above. The tusks begin at the muzzle.
    private const string Torso = "Hull 0.9,0.5 3.9,3.2 0.6,2.4 4,3.3 0.2,4.4 3.3,2.8 0,6.2 2.5,2.2 0,7.4 1.9,1.7";
    private const string Chest = "Hull -0.9,0.4 2.7,2.2 -1.1,2.3 2.7,2.1 -0.9,4 2.2,1.9 -0.5,5.4 1.5,1.5";
    private const string Skull = "Hull 0.1,-0.9 1.9,1.8 0,0.2 2.5,2.3 0,1.5 2.4,2.2 0.2,2.45 1.75,1.65";
    private const string Tusk = "Hull 0,0.3 0.55,0.5 -0.12,-1 0.5,0.46 -0.05,-2.3 0.36,0.34 0.35,-3.5 0.1,0.1";
    private const string Flipper = "Hull 0,0 0.7,0.6 -0.2,-1.3 0.95,0.4 -0.7,-2.6 1.05,0.3 -1.3,-3.5 0.7,0.2";
    private const string Brow = "Hull -0.5,-0.12 0.1,0.1 -0.2,0.04 0.17,0.16 0.3,0.08 0.17,0.16 0.7,-0.1 0.08,0.08";

    private readonly WalrusLook paints;
    private readonly List<SceneObject> lids = [], brows = [];
    private readonly SceneObject mouth;

    /// <param name="knocks">The times of the knocks in place of the missing note, at which the walrus starts.</param>
    /// <param name="blinks">The times at which the walrus blinks.</param>
    /// <param name="nods">The times at which the walrus strikes downwards with its tusks.</param>
    public Walrus(WalrusLook paints, float beat, float size, IEnumerable<double> knocks, IEnumerable<double> blinks, IEnumerable<double> nods)
    {
        this.paints = paints;
        Piece.Transform.LocalScale = new(size);
        var body = Piece.Part("Body", default).Beats(0, beat, -1, new(1.025f, 0.97f, 1.025f));
        AddBody(body.Part("Torso", default));
        foreach (var side in new[] { -1, 1 })
            body.Part("Flipper", new(2.9f * side, 4.6f, -0.9f), new(0, 0, 34 * side)).Sways(0, 2 * beat, -1, new(8, 0, 6))
                .Solid(Flipper, default, Vector3.One, paints.Hide);

        var (starts, strikes, closed) = (NotesAt(knocks), NotesAt(nods), NotesAt(blinks));
        var head = body.Part("Neck", new(0, 7.4f, -0.3f)).Answers(starts, static start =>
        {
            start.move = new(0, 0.9f, 0);
            start.turn = new(-14, 0, 0);
            start.release = 0.6f;
        }).Part("Nods", default).Answers(strikes, static strike =>
        {
            strike.move = new(0, -1.3f, 0);
            strike.turn = new(4, 0, 0);
            strike.attack = 0.12f;
        }).Part("Head", default).Sways(0, 2 * beat, -1, new(0, 5, 4));
        AddFace(head.Part("Face", default));
        mouth = head.Part("Mouth", new(0, -0.9f, -1.75f));
        mouth.Solid("Sphere 16", new(0, -0.3f, 0), new(2.3f, 1.7f, 1.7f), paints.Gum);
        foreach (var side in new[] { -1, 1 }) AddEye(head.Part("Eye", new(1.12f * side, 1.35f, -1.86f)), side, closed, starts);
        Gap = head.Part("Gap", new(0.95f, -0.9f, -2.5f), new(0, 0, 3));

        static PlayedNote[] NotesAt(IEnumerable<double> times) => [.. times.Select(static time => new PlayedNote(time, 0, 1))];
    }

    public SceneObject Piece { get; } = new("Walrus");

    /// <summary>The place of the missing tusk. Its origin is where the tusk begins.</summary>
    public SceneObject Gap { get; }

    public SceneObject AddTusk(SceneObject place) => place.Solid(Tusk, default, Vector3.One, paints.Ivory);

    /// <summary>Adds the dashed chalk outline of the missing tusk.</summary>
    public SceneObject AddDashes(Material chalk)
    {
        const float width = 0.22f;
        var outline = Ink.Round(new(-0.52f, -0.1f, width), new(-0.5f, -1.3f, width), new(-0.3f, -2.6f, width), new(0, -3.7f, width),
            new(0.3f, -2.6f, width), new(0.5f, -1.3f, width), new(0.52f, -0.1f, width));
        // Every third piece of the line is left out.
        var dashes = Enumerable.Range(0, outline.Length / 3).Select(i => Ink.Stroke(outline[(3 * i)..(3 * i + 3)]));
        return Gap.Solid("Sheets " + string.Join('|', dashes), new(0, 0, -0.5f), Vector3.One, chalk, new(-90, 0, 0));
    }

    /// <summary>Adds front flippers that lie on an edge at this height, as if the walrus looked over it.</summary>
    public void AddHands(float height)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var hand = Piece.Part("Hand", new(4.4f * side, height + 0.5f, -3), new(12, 10 * side, 0));
            hand.Solid("Sphere 16", default, new(2.8f, 1, 2.6f), paints.Hide);
            for (var i = -1; i <= 1; i++) hand.Solid("Sphere 12", new(0.85f * i, -0.1f, -1.1f + 0.2f * Math.Abs(i)), new(0.95f, 0.8f, 1), paints.Hide);
        }
    }

    /// <summary>Lets the walrus open its eyes and its mouth wide from this time on.</summary>
    public void Cheers(double time)
    {
        const float seconds = 0.25f;
        foreach (var part in lids) part.Floats(time, seconds, 1, new(0, 0.34f, 0.2f));
        foreach (var part in brows) part.Floats(time, seconds, 1, new(0, 0.75f, 0.1f));
        mouth.Swells(time, seconds, 1, new(1.1f, 1.5f, 1.1f));
        Stares(time);
    }

    /// <summary>Lets the walrus look at one place from this time on, because the line leaves its view.</summary>
    public void Stares(double time)
    {
        foreach (var gaze in Piece.FindAll<LookAtHero>())
        {
            var stare = gaze.SceneObject.Add<TimeAnimator>(stare => stare.TriggerTime = (float)time);
            stare.OnTriggered.Wire(gaze, nameof(gaze.IsEnabled), false);
            stare.OnReseted.Wire(gaze, nameof(gaze.IsEnabled), true);
        }
    }

    private void AddBody(SceneObject torso)
    {
        torso.Add<StaticObjectsContainer>();
        torso.Solid(Torso, default, Vector3.One, paints.Hide);
        torso.Solid(Chest, default, Vector3.One, paints.Chest);
        foreach (var side in new[] { -1, 1 })
            torso.Solid(Flipper, new(1.5f * side, 0.6f, 3), new(1.2f), paints.Hide, new(60, 180 + 30 * side, 0));
    }

    private void AddFace(SceneObject face)
    {
        face.Add<StaticObjectsContainer>();
        face.Solid(Skull, default, Vector3.One, paints.Hide);
        face.Solid("Sphere 16", new(0, 0.62f, -2.95f), new(1.5f, 1.05f, 0.9f), paints.Nose);
        face.Solid("Sphere 8", new(-0.25f, 0.86f, -3.28f), new(0.42f, 0.2f, 0.2f), paints.Ivory);
        foreach (var side in new[] { -1, 1 })
        {
            face.Solid("Sphere 16", new(1.02f * side, -0.25f, -2.25f), new(2.5f, 2.1f, 2.1f), paints.Snout);
            face.Solid("Sphere 12", new(1.86f * side, 0.5f, -1.25f), new(0.9f, 0.66f, 0.6f), paints.Blush);
            foreach (var (x, y) in new[] { (0.9f, 0.1f), (1.5f, -0.2f), (1.1f, -0.55f) })
                face.Solid("Sphere 6", new(x * side, y, -3.22f + 0.25f * (x - 0.9f)), new(0.17f), paints.Nose);
            for (var i = -1; i <= 1; i++)
                face.Solid("Crystal 4", new(2.9f * side, -0.25f + 0.45f * i, -2.4f), new(0.15f, 2.4f, 0.15f), paints.Ivory, new(0, 10 * side, side * (10 * i - 90)));
        }

        AddTusk(face.Part("Tusk", new(-0.95f, -0.9f, -2.5f), new(0, 0, -3)));
    }

    private void AddEye(SceneObject eye, int side, PlayedNote[] blinks, PlayedNote[] starts)
    {
        eye.Solid("Sphere 12", default, new(1.3f, 1.5f, 1.1f), paints.Ivory);
        var gaze = eye.Part("Gaze", default, new(30, 180, 0));
        gaze.Add<LookAtHero>(static gaze => gaze.hero = true);
        gaze.Solid("Sphere 12", new(0, 0, 0.3f), new(0.84f, 0.9f, 0.7f), paints.Nose);
        gaze.Solid("Sphere 8", new(0.14f, 0.2f, 0.56f), new(0.26f, 0.28f, 0.2f), paints.Ivory);
        var lid = eye.Part("Open lid", default);
        lids.Add(lid);
        lid.Part("Lid", new(0, 0.6f, 0.12f)).Answers(blinks, static lid =>
        {
            lid.move = new(0, -0.42f, -0.1f);
            lid.stretch = new(1, 1.6f, 1.1f);
            lid.attack = 0.08f;
            lid.release = 0.3f;
        }).Solid("Sphere 12", default, new(1.5f, 0.9f, 1.34f), paints.Hide);
        var brow = eye.Part("Raised brow", default);
        brows.Add(brow);
        brow.Part("Brow", new(0.1f * side, 1.25f, -0.15f), new(0, 0, -10 * side))
            .Answers(starts, static brow => (brow.move, brow.release) = (new(0, 0.7f, 0), 0.9f))
            .Solid(Brow, default, new(1.3f), paints.Nose, new(0, 90, 0));
    }
}
