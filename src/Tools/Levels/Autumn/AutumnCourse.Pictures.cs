using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;
using static Segno.Tools.Woodcut;

namespace Segno.Tools;

// The pictures, in the order of the song. In each one, the storm takes something.
internal sealed partial class AutumnCourse
{
    // The kite is larger than the page. Its string ends at a tiny house.
    private void FlyTheKite()
    {
        var page = Picture(1, 5);
        page.Sized(0.11f, new(3.9f, 3.4f, 0)).AddHouse(paints);
        page.Thread(7, paints.String, new(-2.6f, 7, 0.14f), new(0.4f, 3.4f, 0.12f), new(2.6f, 3.2f, 0.1f), new(3.8f, 4.4f, 0.06f));
        var kite = page.Part("Tugs", new(-2.6f, 7, 0));
        foreach (var (i, from) in new[] { 2, 3, 4 }.Index())
            kite = kite.Part("Turn", default).Ticks(course.Bar(from), 0.5f, 1, new(0, 0, i % 2 == 0 ? 14 : -10));
        kite.AddKite(paints, default, 5.4f, -28);
    }

    // A tree bends over the page. The storm takes its leaves in four gusts.
    private void BendTheTree()
    {
        var page = Picture(5, 13, new(1, 0));
        var tree = page.Sized(1.2f, new(-0.5f, -1, 0));
        tree.AddTree(paints);
        foreach (var (i, (from, x, y)) in new[] { (7, -8, 6.9f), (9, -5.6f, 3.4f), (11, -5.4f, 8.6f), (12, -2.8f, 5.6f) }.Index())
        {
            AddLeaves(tree.Part("Leaves", new(x, y, 0)).Leaves(course.Bar(from), new(-30, -4, 0), 1.3f), i);
            BlowAcross(page, course.Bar(from));
        }

        page.Part("Kite", new(-8.6f, -5, 0)).Sways(course.Bar(5), bar, 8, new(0, 0, 8))
            .AddKite(paints, default, 1.5f, 50, new(-3, -2), new(-12, -1), new(-30, 2));
    }

    // Adds leaves that point away from the wind.
    private void AddLeaves(SceneObject part, int number)
    {
        for (var i = 0; i < 4; i++)
        {
            Vector2 start = new(2 - 2.6f * (i % 2) - 0.8f * (i / 2), 1 - 1.9f * (i / 2) + 0.6f * (i % 2));
            var (sin, cos) = MathF.SinCos((165 + 40 * Parts.Any(i, number + 8)) / Maths.Degrees);
            var tip = start + 2.9f * new Vector2(cos, sin);
            var layer = 3 + 3 * (4 * number + i);
            // A carved edge separates the leaf from those behind it.
            part.Draw(layer, paints.Page, Groove(start + 0.06f * (start - tip), tip + 0.08f * (tip - start), 2.1f, 0.2f));
            part.Draw(layer + 1, paints.Ink, Groove(start, tip, 1.6f, 0.2f));
            part.Draw(layer + 2, paints.Page, Groove(start, Vector2.Lerp(start, tip, 0.86f), 0.16f, 0.16f));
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
        foreach (var from in new[] { 13, 17 })
        {
            var page = Picture(from, from + 4);
            AddLeaf(page.Part("Leaf", new(0.4f, -0.6f, 0), new(0, 0, -24)).Sways(course.Bar(13), 2 * bar, 4, new(0, 0, 5)), hasFlesh: from == 13);
            page.AddKite(paints, new(4.5f, -8.2f), 0.8f, 30, new(5.4f, -9), new(9, -8), new(30, -9));
        }
    }

    private void AddLeaf(SceneObject leaf, bool hasFlesh)
    {
        const int teeth = 12;
        const float length = 24, half = 6.6f;
        var edge = new List<Vector2>();
        for (var i = 0; i <= teeth; i++)
        {
            var share = (float)i / teeth;
            edge.Add(new(Width(share), (share - 0.5f) * length));
            if (i < teeth) edge.Add(new(Width(share + 0.6f / teeth) * 0.93f, (share - 0.5f + 0.75f / teeth) * length));
        }

        if (hasFlesh)
            leaf.Draw(0, paints.Ink, Ink.Shape(edge.Concat(edge.AsEnumerable().Reverse().Where(static corner => corner.X > 0)
                .Select(static corner => corner with { X = -corner.X }))));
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
        var page = Picture(21, 25);
        page.Part("Umbrella", new(2.5f, 4.2f, 0), new(0, 0, 50)).Sways(course.Bar(21), bar / 2, 8, new(0, 0, 3)).AddUmbrella(paints, isTurned: false, -50);
        page.AddKite(paints, new(3.9f, 8), 0.8f, -30, new(4.6f, 6.8f), new(9, 6), new(30, 8));
        page = Picture(25, 29);
        page.Part("Umbrella", new(-3.9f, 1.9f, 0), new(0, 0, -36)).Floats(course.Bar(28), 1.3f, 1, new(14, 16, 0), Ease.InCubic)
            .Part("Shakes", default).Sways(course.Bar(25), bar / 2, 8, new(0, 0, 3)).Sized(0.84f).AddUmbrella(paints, isTurned: true, 10);
        page.AddKite(paints, new(4.3f, 0.6f), 0.8f, -30, new(4.9f, -0.6f), new(9, -1), new(30, 2));
    }

    // At night, only the tail of the kite hangs into the page.
    private void TrailTheTail()
    {
        foreach (var from in new[] { 29, 33 })
        {
            var page = Picture(from, from + 4).Part("Side", default);
            if (from > 29) page.Transform.LocalScale = new(-1, 1, 1);
            AddTail(page.Part("Tail", new(0, 14, 0)).Sways(course.Bar(from), 2 * bar, 2, new(0, 0, 6)));
        }
    }

    private void AddTail(SceneObject tail)
    {
        Vector2[] bows = [new(2, 2), new(3.4f, -6), new(-2.6f, -13), new(1.6f, -20.6f), new(3, -30)];
        tail.Thread(1, paints.String, [.. bows.Select(static bow => new Vector3(bow, 0.2f))]);
        foreach (var (place, turn) in new[] { (bows[1], -16f), (bows[2], 14), (bows[3], -20) })
        {
            var bow = tail.Sized(0.34f, new(place, 0), turn);
            bow.Draw(2, paints.Ink, "-10,5.6 -1.4,1.2 1.4,1.2 10,5.6 8.6,0 10,-5.6 1.4,-1.2 -1.4,-1.2 -10,-5.6 -8.6,0");
            foreach (var side in new[] { -1, 1 })
                bow.Carve(3, paints.Page, 4, (new(2 * side, 0.7f), new(8.4f * side, 3.4f)), (new(2 * side, -0.7f), new(8.4f * side, -3.4f)), 0.5f);
        }
    }

    // A weathercock is larger than the page. The wind turns it round, and then takes it.
    private void TurnTheWeathercock()
    {
        foreach (var from in new[] { 37, 41 })
        {
            var page = Picture(from, from + 4).Part("Side", default);
            if (from > 37) page.Transform.LocalScale = new(-1, 1, 1);
            var cock = page.Part("Weathercock", new(0, 3.6f, 0)).Floats(course.Bar(44.5), 0.7f, 1, new(-20, 20, 0), Ease.InQuad);
            for (var i = from + 1; i < from + 4; i++)
            {
                cock = cock.Part("Leans", default).Ticks(course.Bar(i), 0.4f, 1, new(0, 0, i % 2 == 0 ? 9 : -7));
                BlowAcross(page, course.Bar(i));
            }

            cock = cock.Sized(1.1f);
            cock.AddCock(paints);
            cock.Thread(0, paints.Ink, new(0, -2, 0.5f), new(0, -6, 0.5f), new(0, -24, 0.6f));
            cock.Draw(0, paints.Ink, "-7,-4.6 4.4,-4.6 4.4,-5.6 7,-4.4 4.4,-3.2 4.4,-4.2 -7,-4.2 -8.4,-3 -8.4,-5.8");
            // The cock holds the string in its beak.
            cock.AddKite(paints, new(12, 1), 0.8f, -40, new(8, 0.4f), new(4.7f, 4.5f));
        }
    }

    // The string winds into a whirlwind, and the kite flies in it.
    private void RaiseTheWhirlwind()
    {
        var wind = Picture(45, 49).Part("Whirlwind", new(-1, -1, 0)).Sways(course.Bar(45), bar, 4, new(0, 0, 4));
        const float ratio = 1.34f;
        // After each bar, a turn of the string has the size of the next one.
        AddWind(wind.Part("Grows", default).Beats(course.Bar(45), bar, 4, new(1 / ratio, 1 / ratio, 1), Ease.Linear), ratio, rise: 1.5f, depth: 0.26f);
        const float radius = 4;
        wind.Part("Flight", new(-0.7f * radius, 1.5f * radius, -0.1f)).Floats(course.Bar(45), bar, 4, new(2 * radius, 0, 0))
            .AddKite(paints, default, 1.2f, -40);
    }

    // Everything that the storm has taken flies around the eye of the whirlwind.
    private void LookIntoTheWhirlwind()
    {
        const float ratio = 2;
        var wind = Picture(49, 53).Part("Eye", new(0.4f, 0.4f, 0)).Ticks(course.Bar(49), bar, 4, new(0, 0, 70), Ease.Linear);
        AddWind(wind, ratio, rise: 0, depth: 1);
        foreach (var (i, turns) in new[] { 3.12f, 2.8f, 2.5f }.Index())
        {
            var (radius, direction) = (Radius(turns + 0.54f, ratio), -360 * turns);
            var thing = wind.Part("Thing", default, new(0, 0, direction)).Sized(0.045f * radius, new(radius, 0, -0.1f), -90);
            if (i == 0) thing.Sized(0.8f, new(2, 3, 0)).AddTree(paints);
            else if (i == 1) thing.AddCock(paints);
            else thing.Sized(0.9f, new(0, -5, 0)).AddUmbrella(paints, isTurned: true, 10);
        }
    }

    // Returns the radius of the whirlwind after some turns. `ratio` is the radius of a turn, divided by that of the turn before.
    private static float Radius(float turns, float ratio) => 0.5f * MathF.Pow(ratio, turns);

    // Adds a string that winds outwards, and upwards by `rise`. `depth` is the depth of a turn as a share of its width.
    private void AddWind(SceneObject wind, float ratio, float rise, float depth)
    {
        const int steps = 24;
        for (var half = 0; Radius(half / 2f, ratio) < 30; half++)
        {
            var spine = new Vector3[steps + 1];
            for (var i = 0; i <= steps; i++)
            {
                var turns = (half + (float)i / steps) / 2;
                var (radius, (sin, cos)) = (Radius(turns, ratio), MathF.SinCos(MathF.Tau * turns));
                spine[i] = new(radius * (cos + 0.2f * rise), radius * (rise - depth * sin), radius * (0.04f + 0.05f * MathF.Max(sin, 0)));
            }

            // In the view from the side, the front of a turn covers what flies in the wind.
            wind.Draw(half % 2 == 0 && rise > 0 ? 12 : 0, paints.Ink, Ink.Stroke(spine));
        }
    }

    // Nothing is left but the kite. It is tiny, and then its cloth fills the page.
    private void LeaveTheKite()
    {
        var comes = course.Bar(57);
        var (page, place) = (Picture(53, 61), new Vector3(2.8f, 7, 0));
        page.Part("Kite", place).Floats(comes, 0.5f, 1, new(-2.8f, -5, 0), Ease.InCubic)
            .Part("Comes near", default).Swells(comes, 0.5f, 1, new(10, 10, 1), Ease.InCubic)
            .Part("Sways", default).Sways(course.Bar(53), bar, 8, new(0, 0, 10)).AddKite(paints, default, 0.9f, -20);
        page.Part("String", default).Leaves(comes, new(0, -30, 0), 0.4f)
            .Thread(0, paints.String, place with { Z = 0.1f }, new(4.7f, 2, 0.16f), new(3.6f, -5, 0.2f), new(-0.6f, -8, 0.22f), new(-4.4f, -4.6f, 0.2f),
                new(-4.4f, 1.6f, 0.18f), new(-2.6f, 6.4f, 0.16f), new(-4.6f, 13, 0.14f));
    }

    // The string ends in the only lit window of a house, where a child holds it. After the last note, light falls on the path.
    private void ShowTheWindow()
    {
        var end = course.Song.End;
        var page = course.AddPage(Appears(61), end + 60, paints.Page);
        page.Draw(0, paints.Ink, Ink.Shape([new(-60, -24, 0), new(-60, -3, 0), .. Curve(new(-20, -2, 0), new(-4, 0.4f, 0), new(4, -0.4f, 0), new(20, -4, 0)),
            new(60, -5, 0), new(60, -24, 0)]));
        page.Part("Light", new(0, -0.4f, 0)).Flows(end, 0.4f, isUpwards: true, Ease.OutCubic).Draw(1, paints.Lamp, "-1.6,0 1.4,0 7,-24 -9,-24");
        var house = page.Sized(0.76f, new(-1, -0.6f, 0));
        house.AddHouse(paints);
        var window = house.Part("Window", new(-0.6f, 7.4f, 0));
        window.Part("Lit", default).Flows(course.Bar(62), 0.2f, isUpwards: true, Ease.OutCubic).Draw(2, paints.Lamp, "-2.2,-2.1 2.1,-2.1 1.8,2.3 -2.5,2.3");
        var child = window.Part("Child", new(-0.3f, -2.1f, 0)).Flows(course.Bar(62.5), 0.3f, isUpwards: true);
        child.Draw(3, paints.Ink, Oval(-0.3f, 2.3f, 1.3f, 1.4f));
        child.Draw(3, paints.Ink, "-1.3,0 -1.1,1.2 -0.7,1.6 -0.1,1.6 1.3,2.8 1.6,2.5 0.5,1.2 0.5,0");
        page.AddKite(paints, new(4.1f, 8.4f), 0.9f, -24, new(4, 6.4f), new(2.4f, 5.4f), new(-0.4f, 5.4f));
    }
}
