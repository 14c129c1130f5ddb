using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Neon signs over the road on which the line rides on cars.
internal sealed partial class RaceCourse
{
    private const string Note = "-1.6,-1.7 -0.7,-1.7 -0.7,1.9 1.7,2.4 1.7,-1.2 0.8,-1.2 0.8,-0.4 1.7,-0.4";
    private const string Heart = "0,-2.3 -2.3,0.3 -2.1,1.6 -1.1,2.1 0,1.2 1.1,2.1 2.1,1.6 2.3,0.3 0,-2.3";

    // Pictures of light lie on the road beside the ride, and beat with the song.
    private void PaintTheRoad()
    {
        const float size = 1.4f;
        foreach (var (i, time) in course.Beats(boards - 1, alights - 1, every: 2).Index())
        {
            if (course.FindRoom(time, i % 2 == 0, 2.3f * size, 0, 0.2f, 7) is not { } room) continue;
            var picture = course.Root.Part("Road picture", room.Place with { Y = 0.08f - Depth }, new(90, 0, 0))
                .Part("Beats", default).Beats(time - 4, course.Beat, 16, new(1.12f, 1.12f, 1)).Part("Size", default);
            picture.Add<StaticObjectsContainer>();
            picture.Transform.LocalScale = new(size, size, 0.02f);
            // The third colour is that of the edges of the path.
            picture.Neon(i % 4 < 2 ? Heart : Note, default, 0.5f, paints.Tubes[i % 3 == 0 ? 2 : 0]);
        }
    }

    // Each sign hangs on a wire between two posts beside the road.
    private void HangSigns()
    {
        const float height = 19, high = 2.6f, half = 5.2f;
        var middle = (Edge + RightEdge) / 2;
        string[] pictures = [Note, Heart];
        foreach (var (i, time) in course.Beats(Tunnel.To + 2 * course.Beat, alights, every: 5).Index())
        {
            var (frame, lamps) = (paints.Tubes[i % 2], paints.Tubes[2 - i % 2 * 2]);
            var wire = new SceneObject("Neon sign");
            wire.Add<StaticObjectsContainer>();
            foreach (var side in new[] { -1, 1 }) wire.Solid("Cube", new(side * (RightEdge - Edge + 4) / 2, height / 2, 0), new(0.5f, height, 0.5f), paints.Steel);
            wire.Solid("Cube", new(0, height, 0), new(RightEdge - Edge + 4, 0.12f, 0.12f), paints.Steel);
            // The second sign hangs farther to the right, because the path continues on the left there.
            var sign = wire.Part("Sign", new(course.Way.At(time).X - middle + 3 * i, height - high - 0.3f, 0));
            sign.Solid("Cube", default, new(2 * half, 2 * high, 0.2f), paints.Vault);
            sign.Neon(FormattableString.Invariant($"{-half},{-high} {half},{-high} {half},{high} {-half},{high} {-half},{-high}"), new(0, 0, -0.2f), 0.26f, frame);
            sign.Neon(pictures[i % pictures.Length], new(0, 0, -0.2f), 0.34f, lamps);
            foreach (var side in new[] { -1, 1 })
                for (var row = 0; row < 3; row++)
                    sign.Neon(FormattableString.Invariant($"{3.1f * side},{1.3f - 1.3f * row} {(4.7f - 0.4f * row) * side},{1.3f - 1.3f * row}"), new(0, 0, -0.2f), 0.2f, frame);
            // The signs are pulled up after the ride, because the wires would cross the sky in the view of the bridge.
            // The signs have no reflection, which would rise through the road with them.
            course.Root.Part("Signs", new(middle, -Depth, CourseWay.Ahead(time))).Leaves(alights - 0.1, new(0, 40, 0), 0.7f).Take(wire);
        }
    }
}
