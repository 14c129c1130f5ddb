using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The last pictures.
internal sealed partial class DespacitoCourse
{
    // The radius of the loudspeaker that the pelican holds in its wings.
    private const float Held = 3;

    // The pelican lies on the loudspeaker, which has never been louder, until the line pulls the plug. Both fall asleep.
    private void PullThePlug(SceneObject page)
    {
        var ends = 1 + course.Song.End / course.Song.BarLength;
        var middle = new Vector3(0.35f, 3.6f, 0);
        AddLoud(page, LastSound, ends, middle, -2, picture =>
        {
            const float size = 1.1f;
            var near = picture.Part("Near", middle).Sized(size);
            // A part with the name "Loudspeaker" would stay round.
            near.Part("Soft loudspeaker", default).AddLoudspeaker(paints, 0, Held, Groove(LastSound, ends));
            AddHug(near, isAsleep: false);
            picture.Part("Cable", new(0, 0, -1.4f)).AddCableInto(paints.Coral, middle, size * Held, -90, new(2.4f, -1.5f), new(1.4f, -2.5f));
        });
        AddQuiet(page, ends, double.MaxValue, picture =>
        {
            var near = picture.Part("Near", middle);
            near.Part("Loudspeaker", default).AddSleepingLoudspeaker(paints, 0, Held, -90);
            AddHug(near, isAsleep: true);
            // Only wide windows show these feathers.
            near.AddFeatherRings(0, paints.DeepGreen, 4.6f, 8, 22, aside: 6.6f);
            picture.Part("Plug", new(0.35f, -2.5f, -1.4f)).AddPlug(paints, 0, paints.Coral);
        });
    }

    // Adds a pelican that lies on a loudspeaker at the origin, with its wings around it.
    private void AddHug(SceneObject picture, bool isAsleep)
    {
        foreach (var side in Pages.Sides)
        {
            var wing = picture.Part("Wing", new(0, 0, -0.5f)).Sized(side);
            foreach (var (i, paint) in new[] { paints.Coral, paints.Beak, paints.Cream }.Index()) wing.AddTube(i, Band(i), paint);
            wing.AddFeathers(3, paints.Ink, [.. Band(2).Reverse()]);
        }

        pelican.AddFace(picture.Part("Face", new(0, 2.8f, -1.2f)).Sized(0.56f), 0, isAsleep);

        static Vector3[] Band(int i) => Spiral(new(88, -52 - 8 * i), new(Held + 0.4f + 0.8f * i), new(1.5f, 0.6f));
    }
}
