using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The crests of dunes beside the path.
internal sealed partial class DesertCourse
{
    // Factor by which the outlines of dunes are enlarged, because their corners are rounded to hundredths. The models are scaled down again.
    private const float Unit = 10;

    // The vertical distance between flat shapes that overlap, in world units. Without it they would flicker.
    private const float Layer = 0.0085f;

    // The curve along the top of a dune. It is about 2 units long.
    private static readonly Vector3[] Crest = Ink.Round(new(-1, -0.1f, 0), new(-0.62f, 0.05f, 0), new(-0.2f, 0.02f, 0), new(0.24f, -0.12f, 0), new(0.66f, -0.08f, 0),
        new(1, 0.06f, 0));

    // The outlines of the lit side of a dune (`Slope`, `LowerSlope`) and of its shaded side (`Lee`, `LowerLee`). The lower ones begin where the upper ones end.
    private static readonly string Slope = Side(0, 0.34f), LowerSlope = Side(0.34f, 0.56f), Lee = Side(0, -0.2f), LowerLee = Side(-0.2f, -0.34f);

    private static readonly string[] Ripples = [.. new[] { 0.1f, 0.19f, 0.27f }.Select(static away => Ripple(away))];

    private void PaintDunes()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 9, every: 8).Index())
        {
            // No dunes near the finish and in the gorge.
            if (time > course.Song.End - 5.5 && time < course.Song.End + 3 || IsGorge(time)) continue;
            var isLeft = i % 2 == 0;
            var length = 28 + 12 * Any(i, 21);
            var turn = (isLeft ? -1 : 1) * (38 + 16 * Any(i, 23));
            var spot = course.OnGround(time, isLeft, 4 + 9 * Any(i, 22)).Up(0.0095f + 2 * Layer * (i % 3)).Turned(turn);
            var dune = new SceneObject("Dune crest");
            var flat = dune.Part("Flat", default, new(0, 90, 0));
            flat.Transform.LocalScale = new(1, 1, isLeft ? 1 : -1);
            Lay(LowerSlope, 0, paints.Slope);
            Lay(Slope, 0, paints.Crest);
            // Dunes near the kings with spears have no dark side, because the shadows of the kings need bright sand.
            if (!IsDusk(time))
            {
                Lay(LowerLee, 0, paints.Lee);
                Lay(Lee, 0, paints.Shade);
            }

            // On the highest crests, ripples would lie as high as the shadows of the plants.
            if (i % 3 < 2)
                foreach (var ripple in Ripples) Lay(ripple, Layer, paints.Slope);
            course.Put(dune, spot);

            void Lay(string outline, float height, Material paint) => flat.Solid("Plate " + outline, new(0, height, 0), new(length / Unit, 0.0002f, length / Unit), paint);
        }
    }

    // Returns the outline of a strip along the crest. Its edges lie `from` and `to` beside the crest in the middle of the dune.
    private static string Side(float from, float to) => Ink.Shape([.. Crest.Select(place => Beside(place, from)),
        .. Crest.Reverse().Skip(1).SkipLast(1).Select(place => Beside(place, to))]);

    private static Vector3 Beside(Vector3 place, float away) => Unit * place with { Y = place.Y + away * Swell(place.X) };

    // Returns the relative width of a dune's side at a position along the crest: 0 at both ends, 1 in the middle.
    private static float Swell(float place) => 0.5f + 0.5f * MathF.Cos(place * MathF.PI);

    // Returns the outline of a ripple in the sand that runs along the crest of a dune.
    private static string Ripple(float away) =>
        Ink.Stroke([.. Crest.Where(static place => Math.Abs(place.X) < 0.8f).Select(place =>
            Unit * new Vector3(place.X, place.Y + away * Swell(place.X), 0.004f + 0.012f * MathF.Cos(place.X * MathF.PI / 1.6f)))]);
}
