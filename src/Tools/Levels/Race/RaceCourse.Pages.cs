using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the level, one after the other. Each shows another place, and the distance between the two cars.
internal sealed partial class RaceCourse
{
    // Scale of a closed eye.
    private static readonly Vector3 Closed = new(1, 0.12f, 1);

    // Time in seconds of the first audible beat, at which the race starts.
    private double GreenLight => course.Bar(1.5);

    private float Bar => 4 * course.Beat;

    // Returns a part of `parent` that is only visible between two times.
    private static SceneObject Page(SceneObject parent, double from, double to, Vector3 place = default) =>
        parent.Part("Page", place).Leaves(to, default, 0.01f).Part("Shown", default).Comes(from, default, 0.01f);

    // Adds a page whose origin is the middle of the screen's upper edge. The path covers the page from about 7 units below the edge on.
    private SceneObject Stage(double from, double to) => course.AddPage(Pages.Appears(from), to, paints.Page, new(0, 1));

    // Returns a part of `parent` that becomes `times` as large at the beginning of each of these bars.
    private SceneObject ComesNear(SceneObject parent, float times, params ReadOnlySpan<double> bars)
    {
        foreach (var bar in bars)
            parent = parent.Part("Comes near", default).Swells(course.Bar(bar), course.Beat, 1, new(times, times, 1), Ease.OutCubic);
        return parent;
    }

    // Lets a car tremble in the rhythm of the song.
    private SceneObject Trembles(SceneObject car, double from, double to) =>
        car.Part("Trembles", default).Beats(from, course.Beat, (int)Math.Round((to - from) / course.Beat), new(1, 1.07f, 1));

    // Each car looks out of a page in the colour of the other one. Both open their eyes with the first note.
    private void Start()
    {
        const float size = 0.162f;
        var to = course.Phrase(2);
        var page = Stage(0, to);
        page.Draw(0, paints.Wolf.Body, new(-40, 1), new(1, 1), new(-0.8f, -6.4f), new(-40, -10));
        page.Draw(0, paints.Hare.Body, new(1.5f, 1), new(40, 1), new(40, -2), new(-0.25f, -6.3f));
        var hare = Trembles(page.Sized(size, new(-2.9f, -5.1f, -0.5f)), course.Bar(2), to).AddHare(paints.Hare);
        var wolf = Trembles(page.Sized(size, new(3.1f, -4.6f, -0.5f)), course.Bar(2), to).AddWolf(paints.Wolf);
        foreach (var eye in hare.Concat(wolf)) eye.Beats(GreenLight, course.Beat, 1, Closed, Ease.OutBack);
    }

    // The hare drives off, while the wolf still stands below the bright roof of a petrol station.
    private void PassThePetrolStation()
    {
        var (from, to) = (course.Phrase(2), course.Bar(9));
        var page = Stage(from, to);
        page.Draw(0, paints.Beam, new(-5.2f, -2), new(1.6f, -2), new(2.6f, -6.6f), new(-6.4f, -6.6f));
        page.Draw(1, paints.Shade, new(-0.6f, -2), new(0.2f, -2), new(-0.2f, -6.6f), new(-1, -6.6f));
        page.Draw(2, paints.Shine, new(-40, -0.7f), new(3.3f, -0.7f), new(2.6f, -2.3f), new(-40, -2.3f));
        page.Draw(3, paints.Wolf.Body, new(-40, -1.25f), new(3.05f, -1.25f), new(2.8f, -1.8f), new(-40, -1.8f));
        // The pump, whose hose ends in the wolf's tail.
        page.Draw(2, paints.Shade, new(-5.3f, -6.5f), new(-4.9f, -3.3f), new(-3.6f, -3.3f), new(-4, -6.5f));
        page.Draw(3, paints.Shine, new(-4.85f, -4.3f), new(-4.75f, -3.6f), new(-3.95f, -3.6f), new(-4.05f, -4.3f));
        Trembles(page.Sized(0.235f, new(-0.6f, -6.2f, -0.3f)), course.Bar(7), to).AddWolfSide(paints.Wolf, 0);
        page.Part("Hose", new(0, 0, -0.8f)).Draw(0, paints.Shade, Ink.Stroke(Ink.Round(new(-4, -4.4f, 0.2f), new(-3.4f, -4, 0.2f), new(-3.2f, -5, 0.2f), new(-2.7f, -5.3f, 0.24f))));
        var hare = page.Part("Hare", new(0, 0, -1)).Leaves(course.Bar(6.5), new(24, 0, 0), Bar, Ease.InCubic);
        hare.Sized(0.2f, new(2.9f, -6.7f, 0)).AddHareSide(paints.Hare, course.Beat);
    }

    // The wolf's light reaches the hare below a thundercloud. Lightning strikes in each bar.
    private void DriveThroughTheRain()
    {
        const float apart = 2.4f, high = 5;
        var (from, to) = (course.Bar(9), course.Phrase(3));
        var page = Stage(from, to);
        var rain = page.Part("Rain", default).Rains(from, course.Beat, (int)Math.Ceiling((to - from) / course.Beat), new(apart, 2 * high, 0));
        for (var row = -2; row < 2; row++)
            for (var column = -8; column < 9; column++)
                rain.Draw(3, paints.Shine, new Vector2[] { new(0, 0), new(0.72f, 3), new(0.88f, 3), new(0.16f, 0) }
                    .Select(corner => corner + new Vector2((column + 0.5f * row) * apart, row * high - 4)).ToArray());
        // The road hides the lower end of the rain.
        page.Draw(4, paints.Page, new(-40, -6.5f), new(40, -6.5f), new(40, -40), new(-40, -40));
        page.Draw(5, paints.Shade, Ink.Shape([new(-40, 2, 0), new(-40, -0.6f, 0), .. Outlines.Curve(new(-12, -0.6f, 0), new(-7.4f, -1.2f, 0), new(-5.6f, -2.1f, 0), new(-3.4f, -1.7f, 0),
            new(-1.8f, -2.7f, 0), new(0.6f, -2.2f, 0), new(2.2f, -2.9f, 0), new(4.4f, -2, 0), new(6.6f, -2.1f, 0), new(8, -1, 0), new(12, -0.5f, 0)), new(40, -0.5f, 0), new(40, 2, 0)]));
        foreach (var (i, x) in new[] { 0.4f, -2.6f, 1 }.Index())
            Page(page, course.Bar(10 + i), course.Bar(10.25 + i), new(x, -2, 0)).Draw(2, paints.Shine,
                new(-0.5f, 0), new(0.7f, 0), new(0.1f, -1.6f), new(0.9f, -1.6f), new(-0.9f, -4.6f), new(-0.3f, -2.3f), new(-1.1f, -2.3f));
        var wolf = page.Part("Wolf", default).Comes(from, new(-9, 0, 0), course.Beat, Ease.OutCubic).Steps(new(0.15f, 0, 0), course.Bar(10), course.Bar(11), course.Bar(12));
        wolf.Draw(1, paints.Beam, new(-0.8f, -5.5f), new(40, 4.5f), new(40, -6.5f), new(0, -6.5f));
        wolf.Sized(0.185f, new(-2.9f, -6.1f, -0.4f)).AddWolfSide(paints.Wolf, course.Beat / 2);
        page.Part("Before", new(0, 0, -1)).Sized(0.185f, new(3.05f, -6.1f, 0)).AddHareSide(paints.Hare, course.Beat);
    }

    // The mirror shows the wolf, which comes nearer.
    private void HangTheMirror()
    {
        var (from, to) = (course.Phrase(3), course.Bar(17));
        var mirror = Stage(from, to).Sized(0.206f, new(0, -3.4f, 0));
        mirror.Draw(0, paints.Shade, new(1, 0), new(7, 0), new(7, 40), new(1, 40));
        mirror.Draw(0, paints.Shade, Ink.Shape(Ink.Round(new(0, 10.4f, 0), new(19, 9.6f, 0), new(24, 7, 0), new(24.4f, 1, 0), new(22, -8.6f, 0), new(17, -12, 0), new(0, -12.8f, 0),
            new(-17, -12, 0), new(-22, -8.6f, 0), new(-24.4f, 1, 0), new(-24, 7, 0), new(-19, 9.6f, 0), new(0, 10.4f, 0))));
        ComesNear(mirror.Part("Before", new(0, -1, -0.2f)), 1.32f, 14, 15, 16).Sized(0.36f, new(0, -2.7f, 0)).AddWolf(paints.Wolf);
    }

    // The wolf is right behind the line, seen from above. Its beams are longer than the page.
    private void PushTheLine()
    {
        var (from, to) = (course.Bar(17), course.Phrase(4));
        var behind = course.Root.Part("Chaser", new(0, -Depth - 0.4f, 0));
        behind.Add<LineCompanion>(static car => (car.LerpSpeed, car.offset) = (new(2, 0, 60), new(0, -Depth - 0.6f, -15.5f)));
        var wolf = Page(behind, from, to).Part("Comes near", default).Rises(from, new(0, 0, -20), 2 * course.Beat, Ease.OutCubic)
            .Part("Steers", default, new(90, 0, 0)).Sways(from, 4 * course.Beat, 4, new(0, 0, 5));
        foreach (var side in new[] { -1, 1 }) wolf.Draw(-3, paints.Beam, new(2 * side, 2.7f), new(9.9f * side, 6.3f), new(108 * side, 320), new(27 * side, 320));
        wolf.AddWolfTop(paints.Wolf);
    }

    // Both drive over a long bridge. Whenever the hare jumps over a joint, the wolf does the same one bar later.
    private void CrossTheBridge()
    {
        var (from, to) = (course.Phrase(4), course.Bar(25));
        var page = Stage(from, to);
        var towers = page.Part("Towers", default).Passes(course.Bar(23), new(-9 / Bar, 0, 0), 2 * Bar, 2 * Bar);
        for (var i = -3; i < 4; i++)
        {
            var tower = towers.Part("Tower", new(18 * i, 0, 0));
            for (var cable = 1; cable < 5; cable++)
                foreach (var side in new[] { -1, 1 })
                    tower.Draw(0, paints.Deck, new(0, -0.2f), new(0, -0.5f), new(2.1f * cable * side, -6.4f), new((2.1f * cable + 0.16f) * side, -6.4f));
            tower.Draw(1, paints.Deck, new(-0.5f, 1), new(0.5f, 1), new(0.9f, -6.6f), new(-0.9f, -6.6f));
        }

        page.Draw(3, paints.Deck, Outlines.Box(-40, 40, -7, -6.2f));
        foreach (var (i, isHare) in new[] { true, false }.Index())
        {
            var car = page.Part("Car", new(isHare ? 3.3f : -2.8f, -5.9f, -0.3f - 0.5f * i));
            for (var bar = 21 + i; bar < 25; bar += 2) car = car.Part("Jumps", default).Floats(course.Bar(bar), course.Beat, 2, new(0, 1.8f, 0), Ease.OutSine);
            if (isHare) car.Sized(0.19f).AddHareSide(paints.Hare, course.Beat);
            else car.Sized(0.19f).AddWolfSide(paints.Wolf, course.Beat / 2);
        }
    }

    // The bridge is open. Both cars fly over the gap in slow motion, the wolf one bar behind the hare.
    private void JumpOverTheGap()
    {
        const float speed = 3.3f, steep = 17;
        var (from, to) = (course.Bar(25), course.Phrase(5));
        var page = Stage(from, to);
        foreach (var side in new[] { -1, 1 })
        {
            page.Draw(0, paints.Deck, new(2.2f * side, -4), new(2.7f * side, -3.6f), new(7 * side, -6), new(40 * side, -6), new(40 * side, -7), new(6.6f * side, -7));
            page.Draw(1, paints.Shine, new(2.2f * side, -4), new(2.7f * side, -3.6f), new(3.4f * side, -3.99f), new(2.87f * side, -4.46f));
        }

        // The bow of the ship for which the bridge is open.
        page.Draw(0, paints.Deck, new(-1, -4.4f), new(1, -4.4f), new(1.2f, -5.6f), new(-1.2f, -5.6f));
        page.Draw(1, paints.Shine, new(-0.8f, -4.65f), new(0.8f, -4.65f), new(0.85f, -4.95f), new(-0.85f, -4.95f));
        page.Draw(2, paints.Shine, new(-1.9f, -5.2f), new(0, -5.6f), new(1.9f, -5.2f), new(0.8f, -7.1f), new(-0.8f, -7.1f));
        foreach (var (i, isHare) in new[] { true, false }.Index())
        {
            var (start, flight) = (course.Bar(23.9 + i), 4.8f * Bar);
            var car = page.Part("Flies", new(0, -5.8f, -0.3f - 0.5f * i)).Passes(start + flight / 2, new(speed / Bar, 0, 0), flight / 2, flight / 2)
                .Part("Rises", default).Floats(start, flight / 2, 2, new(0, 2.7f, 0), Ease.OutSine)
                .Part("Tilts", default, new(0, 0, -steep)).Unfolds(start, new(0, 0, 2 * steep), flight, Ease.InOutSine);
            if (isHare) car.Sized(0.19f).AddHareSide(paints.Hare, course.Beat);
            else car.Sized(0.19f).AddWolfSide(paints.Wolf, course.Beat / 2);
        }
    }

    // The entrance of a tunnel in a mountain. The eyes of both cars shine in the dark.
    private void EnterTheTunnel()
    {
        var page = Stage(course.Phrase(5), course.Bar(30));
        page.Draw(0, paints.Deck, new(-40, -6.7f), new(-12, -4), new(-6.4f, -2.6f), new(-2.6f, -0.5f), new(0.8f, -0.9f), new(5, -2.2f), new(13, -3.6f), new(40, -6.7f));
        page.Draw(1, paints.Shine, new(-4.6f, -6.7f), new(-4.6f, -3.4f), new(-3.2f, -2), new(3.2f, -2), new(4.6f, -3.4f), new(4.6f, -6.7f));
        page.Draw(2, paints.Shade, new(-4.2f, -6.7f), new(-4.2f, -3.6f), new(-3, -2.4f), new(3, -2.4f), new(4.2f, -3.6f), new(4.2f, -6.7f));
    }

    // The arches of a tunnel pass, one on every second beat. In front of its bright exit, the wolf draws level with the hare.
    private void DriveThroughTheTunnel()
    {
        const float half = 18, high = 24, cut = 7, outer = 90;
        var (from, to) = (course.Phrase(5), course.Phrase(6));
        var inside = course.Bar(30);
        var road = Road(inside, to);
        foreach (var (i, time) in course.Beats(course.Bar(30.5), course.Bar(40), every: 2).Index())
        {
            // The line stays in the opening while the arch is between the camera and the line.
            // An arch farther away would be cut off where the camera's view ends.
            road.Part("Arch", OnRoad(time) with { X = OnRoad(time + 2).X }).Comes(Math.Max(time - 12 * course.Beat, inside), default, 0.01f).Board(FormattableString.Invariant(
                $"-{outer},0 -{half},0 -{half},{high - cut} {cut - half},{high} {half - cut},{high} {half},{high - cut} {half},0 ") +
                FormattableString.Invariant($"{outer},0 {outer},{outer} -{outer},{outer}"),
                default, 1, 1, 0.01f, i % 2 == 0 ? paints.Ink : paints.Light);
        }

        var cars = course.AddClearPage(Pages.Appears(from), to, new(0, 1), 50);
        cars.Sized(0.145f, new(2, -6.5f, 0)).AddHare(paints.Hare);
        ComesNear(cars.Part("Before", new(-2, -6.2f, -0.5f)), 1.28f, 29.5, 31, 33.25, 35).Sized(0.055f).AddWolf(paints.Wolf);
    }

    // Both drive side by side, seen from above. Each has its own side of the page, and the path runs between them.
    private void DriveSideBySide()
    {
        const float aside = 9.4f, border = 3.6f, far = 90;
        var (from, to) = (course.Phrase(6), course.Bar(41));
        var road = Road(from, to);
        var corners = course.Way.Corners.Where(time => time > from - 5 && time < to + View).Select(course.Way.At).ToArray();
        var (first, last) = (corners[0], corners[^1]);
        foreach (var side in new[] { -1, 1 })
        {
            road.Sheet(Ink.Shape([.. corners.Select(corner => new Vector2(corner.X + border * side, corner.Z)),
                new(last.X + far * side, last.Z), new(first.X + far * side, first.Z)]), new(0, -Depth, 0), 1, 0.001f, side < 0 ? paints.Wolf.Body : paints.Hare.Body);
            var beside = course.Root.Part("Beside", new(aside * side, -Depth, 0));
            beside.Add<LineCompanion>(car => (car.StayConst, car.offset) = (true, new(aside * side, -Depth - 0.3f, 0)));
            var car = Page(beside, from, to).Part("Lies", default, new(90, 0, 0)).Sized(0.31f);
            if (side < 0) car.AddHareTop(paints.Hare);
            else car.AddWolfTop(paints.Wolf);
        }
    }

    // The wolf overtakes. It races away to the horizon, and leaves two streaks on the road.
    private void Overtake()
    {
        var (from, to) = (course.Bar(41), course.Phrase(7));
        var page = Stage(from, to);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (0.04f + 0.0836f * i));
            page.Draw(0, paints.Deck, new(3.4f * cos, -5.6f + 3.4f * sin), new(30 * cos - 0.9f * sin, -5.6f + 30 * sin + 0.9f * cos), new(30 * cos + 0.9f * sin, -5.6f + 30 * sin - 0.9f * cos));
        }

        var wolf = page.Part("Drives off", new(0, -5.9f, -0.2f)).Swells(from, 3 * Bar, 1, new(0.5f, 0.5f, 1), Ease.InOutCubic).Sized(0.32f);
        foreach (var side in new[] { -1, 1 }) wolf.Draw(-1, paints.Wolf.Body, new(9.4f * side, -2), new(12.4f * side, -2), new(88 * side, -150), new(64 * side, -150));
        wolf.AddWolf(paints.Wolf);
    }

    // A photo of the finish: the wolf's nose is in front. Each car crosses the line with its last note.
    private void Finish()
    {
        const float post = 2.2f, field = 0.5f;
        var from = course.Phrase(7);
        var page = Stage(from, course.Song.End + 60);
        var photo = page.Part("Photo", new(0, -3.5f, 0), new(0, 0, 3));
        photo.Draw(0, paints.Shine, Outlines.Box(-5.3f, 5.3f, -3.2f, 3));
        photo.Draw(1, paints.Deck, Outlines.Box(-5, 5, -2.9f, 2.7f));
        for (var i = 0; i < 22; i++)
            photo.Draw(2, (i / 2 + i) % 2 == 0 ? paints.Shine : paints.Shade,
                Outlines.Box(post + field * (i % 2), post + field * (i % 2 + 1), 2.7f - 0.509f * (i / 2 + 1), 2.7f - 0.509f * (i / 2)));
        photo.Part("Wolf", new(0, 0, -0.4f)).Rises(course.Bar(47), new(-1.3f, 0, 0), 2 * course.Beat, Ease.InOutSine)
            .Sized(0.27f, new(0.6f, 0, 0)).AddWolfSide(paints.Wolf, course.Beat / 2);
        photo.Part("Hare", new(0, 0, -1)).Rises(course.Bar(47), new(-0.9f, 0, 0), 4 * course.Beat, Ease.InOutSine)
            .Sized(0.25f, new(-0.8f, -2.5f, 0)).AddHareSide(paints.Hare, course.Beat);
        // The camera's flash closes like a shutter.
        photo.Part("Flash", new(0, 0, -1.6f)).Shrinks(course.Bar(47.5), new(1, 0.01f, 1), course.Beat / 2).Part("Shown", default).Comes(course.Bar(47.5), default, 0.01f)
            .Draw(0, paints.Shine, Outlines.Box(-5, 5, -2.9f, 2.7f));
        course.Put(Moods.Fog(from, 84, 104, 0.1f), course.On(from));
    }
}
