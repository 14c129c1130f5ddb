using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Pictures of light on the road on which the line rides on cars.
internal sealed partial class RaceCourse
{
    private const string Note = "-1.6,-1.7 -0.7,-1.7 -0.7,1.9 1.7,2.4 1.7,-1.2 0.8,-1.2 0.8,-0.4 1.7,-0.4";
    private const string Heart = "0,-2.3 -2.3,0.3 -2.1,1.6 -1.1,2.1 0,1.2 1.1,2.1 2.1,1.6 2.3,0.3 0,-2.3";

    // Pictures of light lie on the road beside the ride, and beat with the song.
    private void PaintTheRoad()
    {
        const float size = 1.4f, large = 1.8f;
        // Larger pictures lie where the path turns aside and leaves the near road of narrow windows empty.
        foreach (var (time, right, ahead) in new[] { (22.4, -7, -16), (41.4, 3.4f, -12) })
        {
            var spot = course.OnGround(time, right, ahead);
            course.KeepFree(spot.Place, 2.3f * large, time);
            Paint(spot.Place, time, large, Note, paints.Tubes[2]);
        }

        foreach (var (i, time) in course.Beats(boards - 1, alights - 2.6, every: 2).Index())
            if (course.FindRoom(time, i % 2 == 0, 2.3f * size, 0, 0.2f, 7) is { } room)
                // The third colour is that of the edges of the path.
                Paint(room.Place, time, size, i % 4 < 2 ? Heart : Note, paints.Tubes[i % 3 == 0 ? 2 : 0]);

        void Paint(Vector3 place, double time, float size, string outline, Material paint)
        {
            var picture = course.Root.Part("Road picture", place with { Y = 0.08f - Depth }, new(90, 0, 0))
                .Part("Beats", default).Beats(time - 4, course.Beat, 16, new(1.12f, 1.12f, 1)).Part("Size", default);
            picture.Add<StaticObjectsContainer>();
            picture.Transform.LocalScale = new(size, size, 0.02f);
            picture.Neon(outline, default, 0.5f, paint);
        }
    }
}
