using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages. Each one has another view of the walrus.
internal sealed partial class PlayerGudieCourse
{
    // The pages: the bar in which each one begins, its picture, and the angles and the distance of the camera.
    private IReadOnlyList<(double Bar, Action<SceneObject> Draw, Vector3 View, float Distance)> Scenes =>
    [
        (1, ShowTheGap, new(-22, 0, 0), 2),
        (6, TryTheCucumber, new(-22, 0, 0), 2),
        (11, TryTheCarrot, new(-26, 0, 0), 2),
        (16, TryTheIcicle, new(-18, 0, 0), 2),
        (21, TryTheFirecracker, new(-24, 0, 0), 2),
        (26, TryTheRocket, new(-26, 0, 0), 2),
        (30, FallOntoTheLine, new(-28, 0, 0), 2.3f),
    ];

    // Colours the page behind the drawings. A later coat covers the earlier ones.
    private void Wash(SceneObject page, Material paint, double from, double to, int coat = 0)
    {
        var drawing = new CrayonDrawing(paints);
        AddGround(drawing, paint);
        page.Part("Coat", new(0, 0, -0.06f * coat)).Take(drawing.Draw(from, from, to));
    }

    // Adds the coloured ground of a page.
    private void Wash(SceneObject page, Material paint) => Draw(page, 1, ground => AddGround(ground, paint));

    private static void AddGround(CrayonDrawing drawing, Material paint) => drawing.Wash(drawing.Joint(0, 0), paint, -18.4f, 18.4f, -10.6f, 10.6f);

    // Adds a complete drawing to a place that shows it at a size.
    private void Draw(SceneObject place, float size, Action<CrayonDrawing> add)
    {
        var drawing = new CrayonDrawing(paints, size);
        add(drawing);
        place.Take(drawing.Draw());
    }

    // Returns a place for a drawing of another size. A nearer drawing covers the others, but does not look larger.
    private static SceneObject Place(SceneObject page, int near, float size = 1, float x = 0, float y = 0, float turn = 0)
    {
        var depth = 0.2f + near;
        var shrink = 1 - Pages.Shrink * depth;
        return page.Part("Place", new(0, 0, -depth)).Sized(size * shrink, new(x * shrink, y * shrink, 0), turn);
    }

    // The walrus fills the page. Dashes show where a tusk is missing.
    private void ShowTheGap(SceneObject page)
    {
        Wash(page, paints.Yellow, course.Bar(3.5), course.Bar(4.5));
        var body = new CrayonDrawing(paints);
        Walrus.AddBroadBody(body, paints.Skin);
        Place(page, 0, 1, 0, 4.6f).Take(body.Draw(-1, course.Bar(1.5), course.Bar(2.25)));
        var head = new CrayonDrawing(paints);
        walrus.AddHead(head);
        Place(page, 1, 1, 0, 4.6f).Take(head.Draw(-1, -0.5, course.Bar(1.5)));
        var dashes = new CrayonDrawing(paints);
        Walrus.AddMissingTusk(dashes, dashes.Joint(0, 0));
        double[] knocks = [course.Bar(3.5), course.Bar(5)];
        Place(page, 2, 1.15f, 2.7f, 2.5f, 13).Part("Knocks", default)
            .Answers(PlayedNote.At(knocks), knock => (knock.turn, knock.release) = (new(0, 0, 14), 0.6f))
            .Take(dashes.Draw(knocks[0], knocks[0] + 0.1, knocks[0] + 0.2));
    }

    // From the side: the walrus tries a cucumber. It blooms.
    private void TryTheCucumber(SceneObject page)
    {
        const float size = 0.9f, left = 0.6f, up = 3.6f;
        var blooms = course.Bar(8);
        Wash(page, paints.Yellow);
        Wash(page, paints.Blue, blooms, blooms + beat, coat: 1);
        Draw(Place(page, 0, size, left, up).Shown(0, blooms), size, body => walrus.AddRaised(body, Walrus.Mood.Calm));
        Draw(Place(page, 0, size, left, up).Shown(blooms), size, body => walrus.AddRaised(body, Walrus.Mood.Glad));
        var gap = new Vector2(left, up) + size * Walrus.SideGap;
        Draw(Place(page, 1, size, gap.X, gap.Y), size, cucumber => cucumber.AddCucumber(paints));
        Draw(Place(page, 2, size, gap.X, gap.Y).Part("Flowers", default).Grows(blooms, 0.3f), size, flowers => flowers.AddFlowers(paints));
        Draw(Place(page, 3, size, left, up), size, walrus.AddSideMuzzle);
    }

    // A rabbit hangs on the carrot in the gap, and eats it up.
    private void TryTheCarrot(SceneObject page)
    {
        const float rabbitSize = 0.9f, lean = 12;
        var (bites, eaten) = (course.Bar(12), course.Bar(14));
        Wash(page, paints.Blue);
        var pose = new Pose(page.Part("Head", default).Steps(new(0, -0.7f, 0), bites).Steps(new(0, 0.7f, 0), eaten), 0.78f, new(-0.9f, 5.2f), lean);
        Draw(Place(page, 0, pose.Size, pose.Middle.X, pose.Middle.Y), pose.Size, body => Walrus.AddLongBody(body, paints.Skin));
        AddFace(pose, Walrus.Mood.Glad, 0, bites);
        AddFace(pose, Walrus.Mood.Amazed, bites, eaten);
        AddFace(pose, Walrus.Mood.Hurt, eaten);
        var gap = pose.Gap(lean).Sized(1.15f);
        Draw(gap.Shown(0, eaten), pose.Size, carrot => carrot.AddCarrot(paints));
        Draw(gap.Shown(eaten), pose.Size, stump => stump.AddCarrotStump(paints));
        var rabbit = gap.Part("Rabbit", new(0, -7, 0), new(0, 0, -2 * lean)).Shown(0, eaten).Comes(bites, new(0, -14, 0), 0.25f);
        Draw(rabbit.Part("Behind", new(0, 0, 0.8f)), rabbitSize, drawing => drawing.AddRabbit(paints));
        Draw(rabbit.Part("Paws", new(0, 0, -0.8f)), rabbitSize, drawing => drawing.AddPaws(paints));
        Draw(Place(page, 7, 0.9f, -3.8f, -5).Part("Full", default).Comes(eaten, new(0, -9, 0), 0.25f), 0.9f, drawing => drawing.AddFullRabbit(paints));
        // Wide windows show rabbits that wait.
        foreach (var (i, x) in new[] { -15.6f, -12, -8.4f, 8.6f, 12.2f, 15.8f }.Index())
        {
            var place = Place(page, 6, 1, x, i % 2 - 5.2f).Part("Waits", default).Comes(bites + i * beat / 6, new(0, -11, 0), 0.25f);
            Draw(place, 1, drawing => drawing.AddRabbit(paints));
        }
    }

    // The walrus cheers about an icicle in the gap. It freezes the walrus, until a block of ice surrounds it.
    private void TryTheIcicle(SceneObject page)
    {
        var (freezes, closes) = (course.Bar(17.5), course.Bar(19.5));
        Wash(page, paints.Yellow);
        var whole = new Pose(page.Part("Whole", default).Shown(0, freezes), 0.68f, new(-0.3f, 5.4f));
        Draw(whole.Part.Part("Floe", new(0, 0, -0.1f)), 1, ice => ice.AddIceFloe(paints));
        Draw(whole.At(0), whole.Size, body => walrus.AddBody(body, freezes));
        AddFace(whole, Walrus.Mood.Glad, 0);
        Draw(whole.Gap(12), whole.Size, icicle => icicle.AddIcicle(paints));

        var near = new Pose(page.Part("Near", default).Shown(freezes, closes), 0.95f, new(-0.1f, 4));
        Draw(near.At(0), near.Size, body => Walrus.AddBroadBody(body, paints.Blue));
        AddFace(near, Walrus.Mood.Amazed, 0, skin: paints.Blue, snout: paints.Ice);
        Draw(near.Gap(17), near.Size, icicle => icicle.AddIcicle(paints));
        Draw(near.At(6).Part("Snow", default).Comes(freezes, new(0, 9, 0), 0.25f), near.Size, snow => snow.AddSnow(paints));

        var block = new Pose(page.Part("Block", default).Shown(closes), 0.58f, new(-0.35f, 3.6f));
        Draw(Place(block.Part, 0), 1, ice => ice.AddIceBlock(paints));
        Draw(block.At(1), block.Size, body => Walrus.AddTrunk(body, body.Joint(0, 0), paints.Blue));
        AddFace(block, Walrus.Mood.Hurt, 0, skin: paints.Blue, snout: paints.Ice);
        Draw(block.Gap(), block.Size, icicle => icicle.AddIcicle(paints));

        // Wide windows show that the rabbits freeze, too.
        const float small = 0.6f, rabbitSize = 0.75f;
        foreach (var x in new[] { -15, -9.2f, 8.8f, 14.4f })
        {
            Draw(Place(block.Part, 0, small, x, -4), small, ice => ice.AddIceBlock(paints));
            Draw(Place(block.Part, 1, rabbitSize, x - 0.2f, -3.4f), rabbitSize, rabbit => rabbit.AddRabbit(paints));
        }
    }

    // Very close: the firecracker in the gap explodes, and blackens the face.
    private void TryTheFirecracker(SceneObject page)
    {
        var bursts = course.Bar(23);
        Wash(page, paints.Snout);
        Wash(page, paints.Yellow, bursts, bursts + 0.3, coat: 1);
        var pose = new Pose(page, 0.95f, new(-0.9f, 4.5f), 6);
        Draw(pose.At(0), pose.Size, body => Walrus.AddLyingBody(body, paints.Skin));
        AddFace(pose, Walrus.Mood.Calm, 0, bursts);
        AddFace(pose, Walrus.Mood.Amazed, bursts, skin: paints.Soot, snout: paints.Soot);
        Draw(pose.Gap(7).Shown(0, bursts), pose.Size, drawing => drawing.AddFirecracker(paints));
        Draw(pose.Gap(22).Sized(0.85f).Shown(bursts), pose.Size, drawing => drawing.AddBurstFirecracker(paints));
    }

    // Adds a face that is visible between two times. Without a paint, the skin and the snout have their usual colours.
    private void AddFace(Pose pose, Walrus.Mood mood, double from, double to = double.MaxValue, Material? skin = null, Material? snout = null)
    {
        Draw(pose.At(1).Shown(from, to), pose.Size, face => walrus.AddFace(face, skin ?? paints.Skin, mood));
        Draw(pose.At(4).Shown(from, to), pose.Size, muzzle => walrus.AddMuzzle(muzzle, snout ?? paints.Snout));
    }

    // From the side: a rocket in the gap takes off with the walrus.
    private void TryTheRocket(SceneObject page)
    {
        var starts = course.Bar(27);
        Wash(page, paints.Snout);
        Wash(page, paints.Blue, starts, starts + 0.4, coat: 1);
        AddFlight(page.Part("Near", default).Leaves(starts, new(20, 8, 0), 0.3f), 0.75f, new(-0.9f, 4.8f), 0, -84, 0);
        var far = page.Part("Far", default).Comes(starts + 0.3, new(-14, -10, 0), 0.5f, Ease.OutCubic).Floats(starts + 0.9, 6, 1, new(1.2f, 1, 0));
        AddFlight(far, 0.46f, new(-1.5f, 4.9f), 15, 30, 54);
    }

    // Adds the walrus with the rocket. `lift` is the angle between the rocket and the walrus, and `fire` is the length of the fire, or 0 if it does not burn.
    private void AddFlight(SceneObject part, float size, Vector2 place, float turn, float lift, float fire)
    {
        if (fire > 0) Draw(Gap(0), size, drawing => drawing.AddFire(paints, fire));
        Draw(Layer(1), size, body => walrus.AddSide(body, fire > 0 ? Walrus.Mood.Amazed : Walrus.Mood.Calm));
        Draw(Gap(2), size, drawing => drawing.AddRocket(paints));
        Draw(Layer(3), size, walrus.AddSideMuzzle);

        SceneObject Gap(int near) => Layer(near).Part("Gap", new(Walrus.SideGap, 0), new(0, 0, -lift));
        SceneObject Layer(int near) => Place(part, near, -size, place.X, place.Y, turn);
    }

    // The walrus falls from the sky, and its gap lands on the end of the line. The line becomes its second tusk.
    private void FallOntoTheLine(SceneObject page)
    {
        // The last picture lies in front of the path.
        const float near = 8, rocketSize = 0.7f;
        var end = course.Song.End;
        Wash(page, paints.Snout);
        AddFall(page);
        // The rocket has no fire left, and falls first.
        Draw(Place(page.Part("Empty rocket", default).Leaves(course.Bar(31), new(0, -16, 0), 0.4f), 0, rocketSize, -3.4f, -3, 76), rocketSize,
            rocket => rocket.AddRocket(paints));
        var last = course.AddPage(end, end + 60, paints.Paper, near);
        Wash(last, paints.Snout);
        Wash(last, paints.Yellow, end + 0.1, end + 0.6, coat: 1);
        AddFall(last.Part("Last", default).Floats(end + 0.1, 0.5f, 1, new(2.3f, 4.4f, 0)), end + 0.4);
        last.Within(end, end + 60);
    }

    // Adds the falling walrus. After its landing, it laughs at the time `laughs`, or never if this is 0.
    private void AddFall(SceneObject page, double laughs = 0)
    {
        var (nears, lands) = (course.Bar(31.5), course.Song.End - beat);
        // At this place, the gap reaches the end of the line.
        var figure = page.Part("Falls", new(-2.3f, -0.4f, 0)).Rises(lands, new(2.3f, 5, 0), beat, Ease.InQuad)
            .Part("Grows", default).Stretches(lands, new(0.75f, 0.75f, 1), beat, Ease.InQuad)
            .Part("Nears", default).Rises(nears, new(0.2f, 2.4f, 0), 0.3f)
            .Part("Becomes larger", default).Stretches(nears, new(0.7f, 0.7f, 1), 0.3f, Ease.OutBack)
            .Part("Leans", default).Unfolds(nears, new(0, 0, -13), 0.3f);
        // The figure is small at first, so its lines are thicker.
        var size = laughs > 0 ? 1 : 0.75f;
        Draw(Place(figure, 0), size, body => walrus.AddBody(body, lands));
        Draw(Place(figure, 1), size, head => walrus.AddHead(head, laughs > 0 ? Walrus.Mood.Calm : Walrus.Mood.Amazed, laughs));
    }

    // Where a part shows a head: its size, its middle, and its turn in degrees.
    private sealed record Pose(SceneObject Part, float Size, Vector2 Middle, float Turn = 0)
    {
        // Returns a place for a drawing of the head. A nearer drawing covers the others.
        public SceneObject At(int near) => Place(Part, near, Size, Middle.X, Middle.Y, Turn);

        // Returns the place of the missing tusk, between the face and the muzzle.
        public SceneObject Gap(float lean = 0) => At(2).Part("Gap", new(1.9f, -2, 0), new(0, 0, lean));
    }
}
