using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>What the wind makes of the horizon: a storm that comes up behind the fields, and a whirl that has taken what was loose.</summary>
internal sealed class Whirl(AutumnPaints paints, float beat)
{
    private const string House = "-1.3,0 1.3,0 1.3,1.7 1.8,1.7 0,3.4 -1.8,1.7 -1.3,1.7";
    private const string Cow = "-2.1,1.2 -2.4,-0.5 -2,-0.4 -1.9,-1.5 -1.4,-1.5 -1.2,-0.4 1,-0.4 1.1,-1.5 1.6,-1.5 1.7,0 2.3,0.1 3.1,0.3 3.1,0.9 2.5,1.5 2.2,1.9 2,1.4";
    private const string Patches = "-1.4,1.2 -1.2,0.2 -0.4,0.1 -0.2,0.9 -0.6,1.2";
    private const string Bolt = "0,0 1.6,4.4 0.5,4.2 1.5,8 -1,3.4 0.2,3.6";

    /// <summary>Rises for so long, stands over the land, and sinks behind it.</summary>
    public SceneObject Storm(double from, double stands, double goes, IReadOnlyList<double> bolts)
    {
        const int count = 15;
        var piece = new SceneObject("Storm");
        var front = piece.Part("Goes", default).Leaves(goes, new(0, -34, 0), 3, Ease.InOutSine)
            .Part("Front", default).Rises(from, new(0, -34, 0), (float)(stands - from), Ease.OutSine);
        for (var row = 0; row < 2; row++)
            for (var i = 0; i < count; i++)
            {
                var (x, size) = ((i - (count - 1) / 2f + 0.5f * row) * 13, 17 + 9 * Any(i, 30 + row));
                front.Part("Cloud", new(x, -13 - 7 * row + 3 * Any(i, 32), 0.8f - row)).Floats(from, 2 * beat, 20, new(2 - 4 * Any(i, 33), 1, 0))
                    .Solid("Cylinder 20", default, new(size, 0.1f, size * 0.8f), row == 0 ? paints.HighCloud : paints.Cloud, new(-90, 0, 0));
            }

        front.Solid("Cube", new(0, -31, 0), new(200, 22, 0.1f), paints.Cloud);
        foreach (var (i, bolt) in bolts.Index())
            piece.Part("Bolt", new(i % 2 == 0 ? -9 - 3 * i : 6 + 3 * i, -19, -1)).Comes(bolt, new(0, -70, 0), 0.06f, Ease.OutQuad)
                .Part("Gone", default).Leaves(bolt + 0.35, new(0, -70, 0), 0.06f)
                .Board(Bolt, default, i % 2 == 0 ? 1 : -1, 1, 0.1f, paints.Lightning);
        return piece;
    }

    /// <summary>A funnel that dances over the land from one moment to the other, from its dust up to its cloud.</summary>
    public SceneObject Funnel(double comes, double goes)
    {
        const int bands = 11;
        const float height = 19;
        var beats = (int)((goes - comes) / beat) + 4;
        var piece = new SceneObject("Whirl");
        var all = piece.Part("Goes", default).Leaves(goes, new(0, 60, 0), 1.6f, Ease.InCubic)
            .Part("Comes", default).Comes(comes, new(-95, 0, 0), 3, Ease.OutCubic)
            .Part("Walk", new(-4, 0, 0)).Floats(comes + 3, 4 * beat, beats / 4, new(8, 0, 0));
        for (var i = 0; i < bands; i++)
            all.Part("Band", new(0, height * i / bands, 0.05f * i)).Floats(comes + 0.12 * i, beat, beats, new(1.6f * MathF.Sin(3f * i / bands) + 0.3f, 0, 0))
                .Board(Band(Width((float)i / bands), Width((i + 1f) / bands), height / bands), default, 1, 1, 0.1f, i % 2 == 0 ? paints.Gale : paints.Gust);
        for (var i = 0; i < 7; i++)
        {
            var (dust, cloud) = (2 + 2 * Any(i, 70), 10 + 6 * Any(i, 71));
            all.Part("Dust", new(1.7f * (i - 3), 0.3f, -0.2f)).Floats(comes + 0.2 * i, beat, beats, new(1, 0.9f, 0))
                .Solid("Cylinder 16", default, new(dust * 1.5f, 0.1f, dust), i % 2 == 0 ? paints.Gust : paints.Gale, new(-90, 0, 0));
            all.Part("Cloud", new(4.6f * (i - 3), height + 1.5f + Any(i, 72), -0.4f)).Floats(comes + 0.3 * i, 2 * beat, beats, new(1.5f, 0, 0))
                .Solid("Cylinder 20", default, new(cloud, 0.1f, 5 + 2 * Any(i, 73)), i % 2 == 0 ? paints.Gale : paints.Gust, new(-90, 0, 0));
        }

        // Round and round: in front of it to the right, and behind it to the left.
        for (var i = 0; i < 3; i++)
        {
            var (level, round) = (4.5f + 5 * i, beat * 2);
            var (reach, late) = (Width(level / height) / 2 + 3.4f, i * round * 2 / 3);
            var thing = all.Part("Round", new(-reach, level, 0)).Floats(comes - late, round, beats, new(2 * reach, 0, 0))
                .Part("Depth", new(0, 0, 2.5f)).Floats(comes - late - round / 2, round, beats, new(0, 0, -7))
                .Part("Tumble", default).Sways(comes, beat, beats, new(0, 0, i % 2 == 0 ? 24 : -24));
            thing.Transform.LocalScale = new(1.2f);
            if (i % 2 == 1) AddCow(thing);
            else AddHouse(thing);
        }

        return piece;

        static float Width(float share) => 1.6f + 16 * MathF.Pow(share, 1.7f);
    }

    // A piece of a cone, seen a little from above: its rims bend down.
    private static string Band(float below, float above, float height)
    {
        const int steps = 8;
        const float bend = 0.13f;
        var corners = new List<string>();
        for (var i = 0; i <= steps; i++) Add(below, (float)i / steps, -0.15f);
        for (var i = steps; i >= 0; i--) Add(above, (float)i / steps, height);
        return string.Join(' ', corners);

        void Add(float width, float share, float level) =>
            corners.Add(FormattableString.Invariant($"{width * (share - 0.5f):0.##},{level - bend * width * MathF.Sin(share * MathF.PI):0.##}"));
    }

    private void AddHouse(SceneObject place)
    {
        place.Board(House, new(0, -1.7f, 0), 1.25f, 1.25f, 0.1f, paints.FarPale);
        place.Board("1.9,1.6 0,3.6 -1.9,1.6", new(0, -1.7f, -0.12f), 1.25f, 1.25f, 0.1f, paints.FarRoof);
        place.Solid("Cube", new(0, -0.9f, -0.12f), new(0.8f, 1.4f, 0.1f), paints.FarRoof);
    }

    private void AddCow(SceneObject place)
    {
        place.Board(Cow, default, 1.25f, 1.25f, 0.1f, paints.FarPale);
        place.Board(Patches, new(0, 0, -0.12f), 1.25f, 1.25f, 0.1f, paints.FarRoof);
        place.Board(Patches, new(2, 0.1f, -0.12f), 1, 0.9f, 0.1f, paints.FarRoof);
    }
}
