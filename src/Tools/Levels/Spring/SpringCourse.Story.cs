using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The life of the caterpillar: it hatches, eats, sleeps in its cocoon, and carries the line as a butterfly.
internal sealed partial class SpringCourse
{
    // The distance from the camera to the cocoon and the butterfly above the horizon, in world units.
    private const float Near = 38;

    // The time at which the butterfly leaves the cocoon.
    private double Breaks => course.Phrase(7);

    // The egg stands beside the path in the dark, and breaks open with the call of the cuckoo.
    private void LayEgg()
    {
        const float size = 8;
        var spot = course.OnGround(6.3, false, 6.8f);
        course.KeepFree(spot.Place, 0.8f * size, spot.Time);
        var piece = new SceneObject("Egg");
        piece.Add<Landmark>();
        var egg = piece.Part("Sinks", default).Leaves(course.Phrase(2) - 4 * beat, new(0, -2.4f * size, 0), 1.5f * beat);
        egg.Glow(new(0, 0.13f, 0), 3.4f * size, colors.Glow, Palette.Read("#FFC04A").WithAlpha(0.6f), tilt: 90);
        egg.Glow(new(0, 0.5f * size, 3), 3 * size, colors.Glow, Palette.Read("#FFB648").WithAlpha(0.7f), tilt: 25);
        colors.Caterpillar.Hatch(egg, course.Bar(2) + 2 * beat, 14, size, beat, colors.Silk, colors.Thread);
        course.Put(piece, spot);
    }

    // The caterpillar stands on the shore and looks at the lake.
    private void ReachShore()
    {
        const float size = 2.3f;
        var from = course.Bar(20) - 2 * beat;
        var spot = course.OnGround(course.Phrase(4) + 0.9, false, 10);
        course.KeepFree(spot.Place, 2 * size, spot.Time);
        var piece = new SceneObject("Shore");
        colors.Caterpillar.Stand(piece.Part("Dives", default).Leaves(course.Phrase(4) - beat, new(0, -20, 0), beat)
            .Part("Comes", default).Comes(from, new(0, -18, 0), 2 * beat), from, 12, size, beat, 16);
        course.Put(piece, spot);
    }

    // The caterpillar swims through the lake, and the path lies on its back.
    private void BridgeLake()
    {
        const int rings = 15;
        const float size = 2.3f, apart = 3.1f, ahead = 13;
        // A flight that begins before a crown would be late in a run from this crown.
        var from = course.Phrase(4) + 0.1;
        var seconds = (float)(course.Bar(25) - 0.6 - from);
        for (var i = 0; i <= rings; i++)
        {
            var (number, behind) = (i, i * apart);
            // The front of the body bends to the right, so that the path does not hide the face.
            var aside = 7.2f * MathF.Pow(MathF.Max(1 - i / 6f, 0), 0.8f);
            Accompany(i == 0 ? "Head" : "Ring", from, seconds, _ => new(aside, i == 0 ? 1.6f : 0.1f, ahead - behind), part =>
            {
                var beats = (int)(seconds / beat) + 2;
                part = part.Part("Dives", default).Leaves(from + seconds - 1.2 + 0.03 * number, new(0, -6, 0), 0.8f)
                    .Part("Comes up", default).Rises(from + 0.04 * number, new(0, -6, 0), 0.7f);
                if (number == 0)
                {
                    colors.Caterpillar.AddHead(part.Part("Nods", default).Sways(from, beat, beats, new(0, 0, 8)), from, beats, 66, size, beat);
                    return;
                }

                var (ring, width) = (part.Part("Waves", default).Floats(from - 2 + number * 0.15, beat, beats + 6, new(0.7f, 0, 0)), 7.6f - 0.2f * number);
                ring.Solid("Sphere 16", default, new(width, 2.8f, 4.6f), number % 2 == 0 ? colors.Skin : colors.Stripe);
                foreach (var side in new[] { -1, 1 })
                    ring.Solid("Sphere 8", new(side * 0.3f * width, 1.05f, 0), new(1.1f, 0.5f, 1.1f), number % 2 == 0 ? colors.Cheeks : colors.White);
            });
        }
    }

    // Adds the cocoon, which hangs above the horizon in the rain, and the butterfly that comes out of it.
    private void AddCompanions(SceneObject sky)
    {
        var stage = sky.Part("Stage", default);
        stage.Add<FacesAhead>();
        // In the first sunlight, the caterpillar tries to fly. It falls into the next phrase.
        var glides = course.Bar(9) - beat;
        colors.Caterpillar.Glide(stage.Part("Glider", new(4, -4.5f, Near)).Comes(glides, new(16, 12, 0), 4 * beat, Ease.OutCubic).Part("Drifts", default)
            .Floats(glides + 4 * beat, 4 * beat, 4, new(-2.5f, 1.5f, 0)), glides, [course.Bar(11), course.Bar(12), course.Bar(12) + 2 * beat], 1.3f, beat, colors.Leaf);
        HangCocoon(stage);
        // Inside the cocoon, the caterpillar sleeps curled up at first. Then it has wings, which grow with each bar.
        var wakes = course.Bar(35);
        var curled = stage.Part("Curled", new(0, -1.5f, Near)).Comes(Closes, new(0, 12, 0), beat).Part("Uncurls", default).Bursts(wakes - beat / 2, 1.4f, beat / 2);
        colors.Caterpillar.Curl(curled, Closes, (int)((wakes - Closes) / beat) + 2, 1.5f, beat);
        var sleeper = stage.Part("Sleeper", new(0, -0.8f, Near)).Grows(wakes, beat).Part("Ends", default).Bursts(Breaks - beat, 5, beat);
        sleeper.Transform.LocalScale = new(1.35f);
        colors.Butterfly.Sleep(sleeper, [.. Enumerable.Range(35, 6).Select(bar => course.Bar(bar) + 2 * beat)], beat);
        // The head of the butterfly on whose back the line runs. It looks back at the line.
        var head = stage.Part("Head", new(0, -8.5f, 62)).Comes(Breaks, new(0, -16, 0), 2 * beat).Part("Leaves", default).Leaves(course.Bar(45) + 0.2, new(0, 30, 0), 0.5f)
            .Part("Nods", default).Sways(Breaks, 2 * beat, 9, new(0, 0, 11));
        colors.Caterpillar.AddHead(head, Breaks, 18, 0, 4.4f, beat);
        // A collar of fur lies around its neck, and a tuft of hair stands between its antennae.
        for (var i = 0; i < 13; i++)
        {
            var (up, aside) = MathF.SinCos((195 + 12.5f * i) * Maths.Radians);
            head.Solid("Sphere 12", new(7.2f * aside, 6.4f * up, 1.5f + i % 2), new(3.6f, 5, 3), i % 2 == 0 ? colors.Pale : colors.Blush, new(0, 0, -75 + 12.5f * i));
        }

        foreach (var lean in new[] { -26, 0, 26 })
            head.Part("Hair", new(0, 5.4f, -1), new(0, 0, lean)).Solid("Cone 8", new(0, 1.5f, 0), new(1.7f, 3.8f, 1.7f), colors.Stripe);
        Meet(stage);
    }

    // The butterfly meets another one. They circle around each other, and kiss.
    private void Meet(SceneObject stage)
    {
        const float wide = 5, deep = 5, near = 2.3f;
        var (from, meet, parts) = (course.Bar(53), course.Bar(56), course.Phrase(9) - beat / 2);
        var dance = stage.Part("Dance", new(0, -2.6f, Near + 2)).Leaves(parts, new(0, 14, 0), 0.8f);
        foreach (var (butterfly, side) in new[] { (colors.Butterfly, 1), (colors.PinkButterfly, -1) })
        {
            var flight = dance.Part("Aside", new(side * wide, 0, 0)).Floats(from, 4 * beat, 3, new(-2 * side * wide, 0, 0))
                .Part("Around", new(0, 0, -side * deep)).Floats(from - 2 * beat, 4 * beat, 4, new(0, 0, 2 * side * deep))
                .Part("Up", default).Floats(from, 2 * beat, 6, new(0, 1.5f * side, 0))
                .Part("Kisses", default).Floats(meet, beat, 1, new(side * near, 0, 0))
                .Part("Turns", default).Ticks(meet, beat, 1, new(0, side * -58, 0), Ease.InOutSine)
                .Part("Leans", default, new(10, 0, 0)).Sways(from, 4 * beat, 4, new(0, 0, 12)).Part("Grows", default).Grows(from, 0.7f);
            butterfly.Draw(flight, from, beat / 2, 2 * (int)((parts - from) / beat) + 4);
        }

        dance.Part("Heart", new(0, 4.9f, 1)).Grows(meet + beat, 0.4f).Part("Beats", default).Beats(meet + 2 * beat, beat, 4, new(1.3f, 1.3f, 1))
            .Board("0,-1 1.1,0.2 1.15,0.75 0.8,1.1 0.35,1.05 0,0.65 -0.35,1.05 -0.8,1.1 -1.15,0.75 -1.1,0.2", default, 1.3f, 1.3f, 0.5f, colors.Cheeks);
    }

    private void HangCocoon(SceneObject stage)
    {
        var from = course.Phrase(5);
        var place = stage.Part("Cocoon", new(0, 6.4f, Near)).Comes(from - beat, new(0, 14, 0), 3 * beat).Part("Comes near", default).Bursts(Closes - beat / 2, 4, beat / 2);
        place.Glow(new(0, -5, 2.5f), 26, colors.Glow, Palette.Read("#FFB648").WithAlpha(0.8f), tilt: 20);
        place.Transform.LocalScale = new(1.3f);
        colors.Caterpillar.Hang(place, from, course.Bar(32), beat, colors.Silk, colors.Thread);
        place.Solid("Cylinder 10", new(3, 0.6f, 0), new(0.9f, 22, 0.9f), colors.Ink, new(0, 0, 84));
        foreach (var (x, turn) in new[] { (-4.5f, 200), (4, 150), (7, 215) })
            place.Solid("Leaf", new(x, 0, -0.3f), new(2.6f, 0.3f, 5), colors.Leaf, new(70, turn, 0));
    }

    // Seen from above, the path is the body of a butterfly, whose wings beat on both sides.
    private void CarryLine()
    {
        const float size = 2.6f;
        var from = course.Bar(45) + 2 * beat;
        var seconds = (float)(course.Phrase(8) - 0.4 - from);
        Accompany("Butterfly", from, seconds, later => new(0, 0.5f, 3 + 40 * MathF.Pow(Math.Max(1 - (seconds - later) / 0.9f, 0), 2)), part =>
        {
            var body = part.Part("Ends", default).Leaves(from + seconds - 0.3, new(0, -9, 0), 0.3f).Part("Grows", default).Grows(from, 0.7f).Part("Leans", default, new(88, 0, 0)).Part("Body", default).Sways(from, 4 * beat, 8, new(0, 0, 6));
            // The body is flat, so that it fits between the ground and the path.
            body.Transform.LocalScale = new(size, size, 0.3f * size);
            colors.Butterfly.Draw(body, from, beat / 2, 2 * (int)(seconds / beat) + 4, fold: 0, gap: 1.6f);
        });
    }

    // The butterfly flies ahead in curves.
    private void FlyInCurves()
    {
        const float ahead = 18, wide = 5.5f, height = 7.5f;
        var from = course.Phrase(8) - 0.3;
        var seconds = (float)(course.Bar(53) - from);
        Accompany("Butterfly in the fields", from, seconds, later => new(
            wide * MathF.Cos((float)((from + later - course.Phrase(8)) / course.Song.BarLength) * MathF.PI),
            height + 14 * MathF.Pow(Math.Max(1 - later / 1.2f, 0), 2), ahead), part =>
        {
            var body = part.Part("Leaves", default).Leaves(from + seconds - 0.4, new(0, 3, 12), 0.4f).Part("Grows", default).Grows(from, 0.5f).Part("Leans", default, new(30, 0, 0))
                .Part("Banks", default).Sways(course.Phrase(8) - course.Song.BarLength / 2, (float)course.Song.BarLength, 8, new(0, 0, 22));
            body.Transform.LocalScale = new(1.5f);
            colors.Butterfly.Draw(body, from, beat / 2, 2 * (int)(seconds / beat) + 4);
        });
    }

    // The butterfly lands on a huge flower at the end of the path and lays an egg. Night falls as at the beginning, and the egg shines.
    private void End()
    {
        const float size = 2.4f, egg = 8;
        var (comes, lays, spot) = (course.Phrase(9) + beat, course.Song.End - 2 * beat, course.On(course.Song.End).Straight.Moved(0, 9));
        course.HasGoldenGate = false;
        course.TryTake(spot.Place, 15, 0);
        course.Put(flora.Giant(course.Phrase(9), course.Bar(58), course.Song.End, 30, course.Depth - 0.6f), spot.Up(-course.Depth));
        // Tall grass bends over the flower from both sides.
        foreach (var side in new[] { -1, 1 })
        {
            course.Put(stalks.Grass(40, -side, 3), spot.Moved(side * 21, 10).Up(-course.Depth));
            course.Put(stalks.Grass(30, side, 4), spot.Moved(side * 29, -6).Up(-course.Depth));
        }

        var piece = new SceneObject("Host");
        piece.Add<Landmark>();
        var laid = piece.Part("Egg", default).Grows(lays, 2 * beat, Ease.OutElastic);
        Caterpillar.AddEgg(laid, egg, colors.Silk, colors.Thread);
        piece.Part("Shines", new(0, 0.6f * egg, 4)).Grows(course.Song.End, 2).Glow(default, 4.5f * egg, colors.Glow, Palette.Read("#FFB648").WithAlpha(0.8f), tilt: 25);
        var body = piece.Part("Lands", new(0, 4.4f * size, 0)).Comes(comes, new(0, 26, 14), 3 * beat, Ease.OutBack)
            .Part("Rises", default).Floats(lays, 3 * beat, 1, new(0, 7.5f, 9)).Part("Leans", default, new(12, 0, 0)).Sways(comes, 2 * beat, 12, new(0, 0, 3));
        body.Transform.LocalScale = new(size);
        colors.Butterfly.Draw(body, comes, beat, 24, fold: 34);
        course.Put(piece, spot);
    }

    /// <summary>Puts an object on a curve along the middle of the path.</summary>
    /// <param name="at">Returns the object's distance to the right of the middle, above the ground and ahead of the line, after some seconds.</param>
    private void Accompany(string name, double from, float seconds, Func<float, Vector3> at, Action<SceneObject> fill)
    {
        var steps = (int)(seconds * 4);
        var ground = course.FloorAt(from + 1).Height - course.Depth;
        var way = new (Vector3 Place, Vector3 Pull)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var later = seconds * i / steps;
            var place = at(later);
            var time = from + later + place.Z / CourseWay.Ahead(1);
            way[i] = (new(MiddleAt(time) + place.X, ground + place.Y, CourseWay.Ahead(time)), new(0, 0, 0.7f));
        }

        var first = way[0].Place;
        for (var i = 0; i <= steps; i++) way[i].Place -= first;
        course.Put(Garden.Flight(name, from, seconds, 1, way, fill), new(from, first, 0));
    }
}
