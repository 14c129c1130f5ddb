using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sundials and the kings with spears.
internal sealed partial class DesertCourse
{
    private const float DialSize = 30;

    // The line starts on a sundial and finishes on another one.
    private void SetUpTheClocks()
    {
        SetUp(0.01, 0, 0, 1);
        SetUp(course.Song.End, 12, course.Phrase(8), 2.5f);

        void SetUp(double time, float ahead, double from, float size)
        {
            var middle = course.On(time).Straight.Moved(0, ahead).Up(-course.Depth);
            var dial = new SceneObject("Sundial");
            foreach (var (i, (share, paint)) in new[] { (1, paints.Accent), (0.95f, paints.Pale), (0.6f, paints.Accent), (0.58f, paints.Rise) }.Index())
                dial.Solid("Cylinder 48", new(0, 0.04f * (i + 1), 0), new Vector3(DialSize * share, 0.01f, DialSize * share) * size, paint);
            for (var hour = 0; hour < 12; hour++)
            {
                var (sin, cos) = MathF.SinCos(hour * MathF.Tau / 12);
                var length = hour % 3 == 0 ? 4.4f : 2.6f;
                dial.Solid("Cube", new Vector3(sin, 0, cos) * (0.45f * DialSize - length / 2) * size + new Vector3(0, 0.17f, 0),
                    new Vector3(hour % 3 == 0 ? 1.5f : 0.7f, 0.04f, length) * size, hour == 0 ? paints.Path : paints.Dark, new(0, hour * 30, 0));
                var stone = middle.Moved(0.58f * DialSize * size * sin, 0.58f * DialSize * size * cos);
                // Stones stand all around the first sundial, but only on the far side of the one at the finish.
                if ((time < 1 || cos > 0.2f) && course.TryTake(stone.Place, size, 3, time)) course.Put(DesertRocks.Mesa(hour, 1.7f * size, 3 * size, paints, layers: 2), stone);
            }

            if (time < 1) HoldTheDial(middle);

            // Adds rays around the sundial at the finish. They appear together with the rays of the sun in the sky.
            for (var hour = 1; hour <= 12 && time > 1; hour++)
            {
                var ray = dial.Part("Ray", default, new(0, 30 * hour, 0)).Flows(time - 2 * beat * (12 - hour), 0.3f, ease: Ease.OutBack);
                AddRay(ray, 0.26f, 0.24f * DialSize * size);
                AddRay(ray.Part("Half hour", default, new(0, 15, 0)), 0.24f, 0.14f * DialSize * size);
            }

            // The hand of the sundial turns six times, by 15 degrees each time.
            dial.Part("Hand", new(0, 0.23f, 0), new(0, time < 1 ? -36 : -104, 0)).Ticks(from, 3.5f * beat, 6, new(0, time < 1 ? -15 : 15, 0))
                .Take(DesertGiants.Shadow(0.62f * DialSize * size, paints.Deep));
            // The sundial lies above the crests of the dunes.
            course.Put(dial, middle.Up(0.02f));

            void AddRay(SceneObject part, float width, float length)
            {
                var foot = 0.53f * DialSize * size;
                part.Solid(FormattableString.Invariant($"Plate {-width},0 {width},0 0,1"), new(0, 0.06f, foot), new(length, 0.01f, length), paints.Accent);
                part.Solid(FormattableString.Invariant($"Plate {0.75f * width},0.06 {-0.75f * width},0.06 0,0.82"), new(0, 0.08f, foot), new(length, 0.01f, length), paints.Pale);
            }
        }
    }

    // Only the fingers of the kings below the sand show who carries the first sundial.
    private void HoldTheDial(Spot middle)
    {
        const float size = 8.6f;
        foreach (var (i, hour) in new[] { 4.6f, 7.5f, 10.4f }.Index())
        {
            var (sin, cos) = MathF.SinCos(hour * MathF.Tau / 12);
            var hand = new SceneObject("Hand at the sundial");
            hand.Part("Lies", default, new(-78, 0, 0)).Take(DesertHand.Build(size, i % 2 == 0 ? 1 : -1, paints.King));
            course.Put(hand, middle.Moved(0.7f * DialSize * sin, 0.7f * DialSize * cos).Up(0.4f) with { Yaw = hour * 30 });
        }
    }

    // Pairs of stone kings rise out of the sand and block the path with their spears. Each pair lifts its spears 4 beats before the line arrives.
    private void FormTheGuard()
    {
        const float size = 11, length = 24, aside = 11;
        var from = shimmer + 0.1;
        for (var i = 0; i < 4; i++)
        {
            var opens = course.Bar(17 + i);
            var time = opens + 4 * beat;
            var (middle, comes) = (course.Way.MeanX(time, 6, 0.1), from + beat * i);
            foreach (var side in new[] { -1, 1 })
            {
                var spot = course.On(time).Straight.Up(-course.Depth);
                spot = spot with { Place = spot.Place with { X = middle + side * aside } };
                course.TryTake(spot.Place, 2, size, time);
                // The kings sink before the camera passes them. The last two on the right would also hide the path when the camera turns to the lake.
                var sinks = i > 1 && side > 0 ? course.Bar(20) + (i - 1) * beat : time + 0.8;
                var king = new SceneObject("King of the guard");
                king.Part("Sink", default).Leaves(sinks, new(0, -3.6f * size, 0), 0.7f).Part("Rise", default, new(0, 26 * side, 0)).Comes(comes, new(0, -2.2f * size, 0), 0.8f)
                    .Take(new DesertKing(paints.GuardKing, size, blinks: [opens]).HoldsSpear(-side, opens).Piece);
                king.Part("Hand", new(0, 0.085f, 0), new(0, 204, 0)).Ticks(from + 3.5f * beat, 3.5f * beat, 7, new(0, -3, 0))
                    .Part("Fade", default).Swells(sinks, 0.7f, 1, new(0.001f, 1, 0.001f)).Part("Shadow", default).Flows(comes, 1.6f, ease: Ease.OutCubic)
                    .Take(DesertGiants.Shadow(length, paints.Dusk));
                course.Put(king, spot);
            }
        }
    }
}
