using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.CrystalPage;
using static Segno.Tools.Woodcut;

namespace Segno.Tools;

// The pictures, in the order of the song. In each one, the storm takes something.
internal sealed partial class AutumnCourse
{
    // The kite is larger than the page. Its string ends at a tiny house.
    private void FlyTheKite()
    {
        var page = Picture(1, 5);
        page.Sized(new(3.9f, 3.4f, 0), 0.11f).AddHouse(paints.Ink, paints.Page);
        page.Thread(3, paints.Ink, new(-2.6f, 7, 0.14f), new(0.4f, 3.4f, 0.12f), new(2.6f, 3.2f, 0.1f), new(3.8f, 4.4f, 0.06f));
        var kite = page.Part("Tugs", new(-2.6f, 7, 0));
        foreach (var (i, start) in new[] { 2.0, 3, 4 }.Index())
            kite = kite.Part("Turn", default).Ticks(course.Bar(start), 0.5f, 1, new(0, 0, i % 2 == 0 ? 14 : -10));
        kite.Sized(default, 5.4f, -28).AddKite(1, paints.Kite, paints.Page);
    }

    // A tree bends over the page. The storm takes its leaves in four gusts.
    private void BendTheTree()
    {
        var page = Picture(5, 13, new(1, 0));
        var tree = page.Part("Tree", default);
        tree.Thread(1, paints.Ink, new(-0.4f, -13, 5), new(-0.7f, -6, 3.4f), new(-1.2f, 0, 2.6f), new(-3.4f, 4.8f, 1.8f), new(-7, 6.8f, 0.9f), new(-12, 7, 0.1f));
        tree.Thread(1, paints.Ink, new(-1.1f, 1, 1.6f), new(-1.6f, 5, 1.3f), new(-4, 8.8f, 0.8f), new(-9, 10.2f, 0.1f));
        tree.Thread(1, paints.Ink, new(-1.6f, 1.4f, 1.2f), new(-3.8f, 3.4f, 0.7f), new(-8, 4, 0.1f));
        tree.Thread(1, paints.Ink, new(-4.8f, 5.8f, 0.7f), new(-6.6f, 5.6f, 0.5f), new(-9.4f, 5.4f, 0.1f));
        tree.Thread(1, paints.Ink, new(-2.4f, 7.4f, 0.7f), new(-4.4f, 7.6f, 0.4f), new(-7.4f, 8.4f, 0.1f));
        tree.Carve(2, paints.Page, 5, (new(-2, -10), new(-2.2f, 1.6f)), (new(0.6f, -9), new(-0.4f, 2)), 0.22f, 0.3f);
        foreach (var (i, (x, y)) in new[] { (-8.8f, 7.4f), (-6, 3.8f), (-6.4f, 9.4f), (-3.4f, 6.4f) }.Index())
        {
            var gust = course.Bar(6 + 2 * i);
            AddLeaves(tree.Part("Leaves", new(x, y, 0)).Leaves(gust, new(-30, -4, 0), 1.3f), i);
            BlowAcross(page, gust);
        }

        var kite = tree.Part("Kite", new(-8.8f, 0.8f, 0)).Sways(course.Bar(5), bar, 8, new(0, 0, 8));
        kite.Thread(3, paints.Kite, new(0, 0, 0.1f), new(-3, -1.6f, 0.1f), new(-12, -1, 0.1f), new(-30, 2, 0.1f));
        kite.Sized(default, 0.9f, 50).AddKite(4, paints.Kite, paints.Page);
    }

    // Adds leaves that point away from the wind.
    private void AddLeaves(SceneObject part, int number)
    {
        for (var i = 0; i < 12; i++)
        {
            Vector2 start = new(1.9f - 1.3f * (i % 4) + Parts.Any(i, number), 1.1f - 1.1f * (i / 4) + 0.6f * Parts.Any(i, number + 4));
            var (sin, cos) = MathF.SinCos((160 + 50 * Parts.Any(i, number + 8)) / Maths.Degrees);
            part.Draw(3 + i % 2, paints.Ink, Groove(start, start + 1.9f * new Vector2(cos, sin), 0.9f, 0.12f));
        }
    }

    // Lets three long lines of wind cross the page.
    private void BlowAcross(SceneObject page, double time)
    {
        const float seconds = 0.7f;
        var wind = page.Part("Wind", new(30, 0, 0)).Floats(time, seconds, 1, new(-90, 0, 0), Ease.Linear);
        foreach (var (i, y) in new[] { -1.4f, -3, -5.4f }.Index()) wind.Draw(0, paints.Ink, Groove(new(3 * i, y), new(3 * i + 16, y + 1), 0.2f, 0.7f));
    }

    // A leaf is larger than the page. Then the storm takes its flesh, and the veins stay.
    private void DropTheLeaf()
    {
        AddLeaf(Picture(13, 17), hasFlesh: true);
        AddLeaf(Picture(17, 21), hasFlesh: false);
    }

    private void AddLeaf(SceneObject page, bool hasFlesh)
    {
        const int teeth = 12;
        const float length = 24, half = 6.6f;
        var leaf = page.Part("Leaf", new(0.4f, -0.6f, 0), new(0, 0, -24)).Sways(course.Bar(13), 2 * bar, 4, new(0, 0, 5));
        var edge = new List<Vector2>();
        for (var i = 0; i <= teeth; i++)
        {
            var share = (float)i / teeth;
            edge.Add(new(Width(share), (share - 0.5f) * length));
            if (i < teeth) edge.Add(new(Width(share + 0.6f / teeth) * 0.93f, (share - 0.5f + 0.75f / teeth) * length));
        }

        if (hasFlesh) leaf.Draw(0, paints.Ink, Ink.Shape(edge.Concat(edge.AsEnumerable().Reverse().Select(static corner => corner with { X = -corner.X }).Where(static corner => corner.X < 0))));
        var veins = hasFlesh ? paints.Page : paints.Ink;
        leaf.Thread(1, veins, new(-1, -0.62f * length, 0.7f), new(0, -0.5f * length, 0.6f), new(0, 0, 0.4f), new(0, 0.48f * length, 0.04f));
        for (var i = 1; i < teeth - 1; i++)
            foreach (var side in new[] { -1, 1 })
            {
                var (from, to) = ((i - 0.6f) / teeth, (i + 1f) / teeth);
                leaf.Draw(1, veins, Groove(new(0, (from - 0.5f) * length), new(side * Width(to) * 0.94f, (to - 0.5f) * length), 0.3f, -0.5f * side));
            }

        static float Width(float share) => half * MathF.Pow(MathF.Max(MathF.Sin(MathF.PI * MathF.Pow(share, 0.85f)), 0), 0.8f);
    }

    // A man hangs on an umbrella that is larger than the page. The storm turns the umbrella inside out and carries both away.
    private void TurnTheUmbrella()
    {
        AddUmbrella(Picture(21, 25).Part("Umbrella", new(3.1f, 3.4f, 0), new(0, 0, 50)), isTurned: false);
        AddUmbrella(Picture(25, 29).Part("Umbrella", new(-3.3f, 3, 0), new(0, 0, -40)).Floats(course.Bar(28), 1.3f, 1, new(14, 16, 0), Ease.InCubic), isTurned: true);
    }

    private void AddUmbrella(SceneObject part, bool isTurned)
    {
        var umbrella = part.Part("Shakes", default).Sways(course.Bar(21), bar / 2, 16, new(0, 0, 3));
        AddCanopy(umbrella.Part("Canopy", new(0, isTurned ? 11 : 3, 0)), isTurned ? -1 : 1);
        umbrella.Thread(0, paints.Ink, new(0, 10, 0.1f), new(0, 7, 0.24f), new(0, 0, 0.24f));
        umbrella.Thread(0, paints.Ink, new(0, 0.2f, 0.24f), new(0.1f, -0.8f, 0.24f), new(0.8f, -1.3f, 0.24f), new(1.5f, -0.8f, 0.24f), new(1.6f, -0.2f, 0.2f));
        AddMan(umbrella.Sized(new(0.1f, -0.2f, 0), 0.6f, isTurned ? 10 : -54));
    }

    // Adds the cloth of the umbrella. If `up` is -1, the storm has turned it inside out.
    private void AddCanopy(SceneObject part, int up)
    {
        const int ribs = 6;
        const float half = 8.4f, height = 6;
        var edge = new List<Vector2>();
        for (var i = 0; i <= 24; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 24);
            edge.Add(new(half * cos, up * height * sin));
        }

        for (var i = 1; i < 6 * ribs; i++)
            edge.Add(new(-half + 2 * half * i / (6f * ribs), up * 1.1f * MathF.Abs(MathF.Sin(MathF.PI * i / 6))));
        part.Draw(1, paints.Ink, Ink.Shape(edge));
        for (var i = 1; i < ribs; i++)
        {
            var x = -half + 2 * half * i / ribs;
            part.Draw(2, paints.Page, Groove(new(0.1f * x, up * height * 0.97f), new(x, up * 0.2f), 0.22f, 0.14f * x * up));
        }
    }

    // Adds a man who hangs from the origin.
    private void AddMan(SceneObject man)
    {
        man.Draw(1, paints.Ink, Oval(0.5f, -1.1f, 0.8f, 0.9f));
        man.Thread(1, paints.Ink, new(0, 0.2f, 0.3f), new(0.1f, -1, 0.32f), new(0.5f, -2, 0.5f));
        man.Thread(1, paints.Ink, new(0.5f, -1.6f, 0.8f), new(0.9f, -2.6f, 1), new(1.5f, -3.6f, 1.1f));
        man.Thread(1, paints.Ink, new(1.3f, -3.4f, 0.4f), new(2.2f, -4.4f, 0.36f), new(3.2f, -5, 0.3f));
        man.Thread(1, paints.Ink, new(1.5f, -3.4f, 0.4f), new(2.6f, -3.9f, 0.36f), new(3.8f, -3.9f, 0.3f));
    }

    // At night, only the tail of the kite hangs into the page.
    private void TrailTheTail()
    {
        var tail = Picture(29, 37).Part("Tail", new(0, 14, 0)).Sways(course.Bar(29), 2 * bar, 4, new(0, 0, 6));
        tail.AddTail(1, paints.Ink, paints.Kite, 1.8f, new(2, 2), new(4, -4), new(0, -9.4f), new(-3.6f, -14), new(-1, -19.4f), new(2.8f, -24), new(2, -30));
    }

    // A weathercock is larger than the page. The wind turns it round, and then takes it.
    private void TurnTheWeathercock()
    {
        foreach (var from in new[] { 37, 41 })
        {
            var page = Picture(from, from + 4).Part("Side", default);
            if (from > 37) page.Transform.LocalScale = new(-1, 1, 1);
            var cock = page.Part("Weathercock", new(0, 3.6f, 0)).Floats(course.Bar(44.5), 0.7f, 1, new(-20, 20, 0), Ease.InQuad);
            for (var i = from + 1; i < from + 4; i++) cock = cock.Part("Leans", default).Ticks(course.Bar(i), 0.4f, 1, new(0, 0, i % 2 == 0 ? 9 : -7));
            AddCock(cock.Sized(default, 1.1f));
        }
    }

    private void AddCock(SceneObject cock)
    {
        cock.Draw(1, paints.Ink, Ink.Shape([.. Curve(new(3.4f, 4.2f, 0), new(3.9f, 1.6f, 0), new(2.8f, -1, 0), new(0.2f, -2.2f, 0), new(-2.6f, -1.4f, 0),
            new(-3.6f, 0.8f, 0), new(-1.8f, 1, 0), new(0.4f, 1.4f, 0), new(1.4f, 3.4f, 0), new(1.7f, 5, 0), new(2.7f, 5.7f, 0), new(3.5f, 5.2f, 0)),
            new(5, 4.5f, 0)]));
        cock.Draw(0, paints.Kite, "1.6,4.8 0.9,6.6 1.9,6 2.2,7.4 3,6.1 4,6.9 3.6,5");
        cock.Draw(0, paints.Kite, Blob(1, (3.2f, 4.4f), (4.2f, 4.2f), (4.3f, 2.8f), (3.6f, 2.6f)));
        cock.Draw(2, paints.Page, Oval(2.9f, 4.8f, 0.5f, 0.5f));
        foreach (var (height, reach) in new[] { (7.4f, -6.4f), (5.6f, -7.4f), (3.6f, -7.8f), (1.6f, -7.4f) })
            cock.Thread(1, paints.Ink, new(-2.2f, 0, 1.2f), new(-3.6f, 0.7f * height, 1.5f), new(0.8f * reach, height, 1.3f), new(reach - 1, 0.6f * height - 1, 0.1f));
        cock.Carve(2, paints.Page, 5, (new(1.8f, 0.8f), new(-2.4f, 0.4f)), (new(1.4f, -1.4f), new(-1.2f, -1.6f)), 0.26f, 0.3f);
        cock.Carve(2, paints.Page, 4, (new(2, 4), new(1.4f, 1.6f)), (new(3.2f, 3.6f), new(3.2f, 1.2f)), 0.2f, 0.1f);
        cock.Thread(0, paints.Ink, new(0, -2, 0.5f), new(0, -6, 0.5f), new(0, -24, 0.6f));
        cock.Draw(0, paints.Ink, "-7,-4.6 4.4,-4.6 4.4,-5.6 7,-4.4 4.4,-3.2 4.4,-4.2 -7,-4.2 -8.4,-3 -8.4,-5.8");
    }

    // The string winds into a whirlwind, in which everything flies that the storm has taken.
    private void RaiseTheWhirlwind()
    {
        const float ratio = 1.34f;
        const int turns = 10, steps = 12;
        var from = course.Bar(45);
        var wind = Picture(45, 53).Part("Whirlwind", new(-1, -1, 0)).Sways(from, 2 * bar, 4, new(0, 0, 4));
        // After each step, a turn of the string has the size of the next one.
        var grows = wind.Part("Grows", default).Beats(from, bar, 8, new(1 / ratio, 1 / ratio, 1), Ease.Linear);
        for (var turn = 0; turn < 2 * turns; turn++)
        {
            var spine = new Vector3[steps + 1];
            for (var i = 0; i <= steps; i++)
            {
                var angle = turn / 2f + 0.5f * i / steps;
                var size = 0.5f * MathF.Pow(ratio, angle);
                var (sin, cos) = MathF.SinCos(MathF.Tau * angle);
                spine[i] = new(size * (cos + 0.3f), size * (1.5f - 0.26f * sin), size * (0.04f + 0.05f * MathF.Max(sin, 0)));
            }

            grows.Draw(turn % 2 == 0 ? 3 : 1, paints.Ink, Ink.Stroke(spine));
        }
    }

    // Nothing is left but the kite. It is tiny, and then its cloth fills the page.
    private void LeaveTheKite()
    {
        var comes = course.Bar(57);
        var kite = Picture(53, 61).Part("Kite", new(2.6f, 7, 0)).Floats(comes, 0.5f, 1, new(-2.6f, -5, 0), Ease.InCubic)
            .Part("Comes near", default).Swells(comes, 0.5f, 1, new(16, 16, 1), Ease.InCubic).Part("Sways", default).Sways(course.Bar(53), bar, 8, new(0, 0, 10));
        kite.Thread(1, paints.Ink, new(0, 0, 0.08f), new(-2, -6, 0.1f), new(-9, -14, 0.12f), new(-24, -20, 0.14f));
        kite.Sized(default, 0.8f, -20).AddKite(2, paints.Kite, paints.Page);
    }

    // The string ends in the only lit window of a house.
    private void ShowTheWindow()
    {
        var page = Add(course, Appears(61), course.Song.End + 60, paints.Page);
        page.Draw(0, paints.Ink, Ink.Shape([new(-60, -24, 0), new(-60, -3, 0), .. Curve(new(-20, -2, 0), new(-4, 0.4f, 0), new(4, -0.4f, 0), new(20, -4, 0)), new(60, -5, 0), new(60, -24, 0)]));
        var house = page.Sized(new(-1.4f, -0.4f, 0), 0.74f);
        house.AddHouse(paints.Ink, paints.Page);
        var window = house.Part("Window", new(-0.6f, 7.6f, 0));
        window.Draw(2, paints.Lamp, "-1.7,-1.9 1.6,-1.9 1.5,1.9 -1.8,1.9");
        // The child in the window holds the string.
        window.Draw(3, paints.Ink, Oval(-0.5f, 0.1f, 1.1f, 1.2f));
        window.Draw(3, paints.Ink, "-1.3,-1.9 -1.1,-0.8 -0.7,-0.5 -0.3,-0.5 0.9,0.5 1.1,0.2 0.2,-0.9 0.2,-1.9");
        var hand = new Vector3(-1.4f + 0.74f * 0.4f, -0.4f + 0.74f * 7.9f, 0);
        page.Thread(4, paints.Kite, hand with { Z = 0.08f }, new(1.6f, 5.4f, 0.1f), new(3.6f, 6.4f, 0.1f), new(4.2f, 8.4f, 0.08f));
        page.Sized(new(4.2f, 8.4f, 0), 0.62f, -24).AddKite(4, paints.Kite, paints.Page);
    }
}
