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

    /// <summary>Rises for so long, stands over the land, and is blown aside.</summary>
    public SceneObject Storm(double from, double stands, double goes, IReadOnlyList<double> bolts)
    {
        const int count = 15;
        var piece = new SceneObject("Storm");
        var front = piece.Part("Goes", default).Leaves(goes, new(190, 0, 0), 3, Ease.InCubic)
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

    /// <summary>A funnel of leaves that dances on the horizon from one moment to the other.</summary>
    public SceneObject Funnel(double comes, double goes)
    {
        const int rings = 13;
        const float height = 26;
        var beats = (int)((goes - comes) / beat) + 4;
        var piece = new SceneObject("Whirl");
        var all = piece.Part("Goes", default).Leaves(goes, new(0, 60, 0), 1.6f, Ease.InCubic)
            .Part("Comes", default).Comes(comes, new(-95, 0, 0), 3, Ease.OutCubic)
            .Part("Walk", new(-4, 0, 0)).Floats(comes + 3, 4 * beat, beats / 4, new(8, 0, 0));
        for (var i = 0; i < rings; i++)
        {
            var share = (float)i / (rings - 1);
            var (width, thick) = (2.6f + 20 * MathF.Pow(share, 1.5f), 2.6f + 3 * share);
            var material = (i % 3) switch { 0 => paints.FarRust, 1 => paints.FarGold, _ => paints.FarAmber };
            var ring = all.Part("Ring", new(0, height * share, -0.1f * i), new(0, 0, 5 * MathF.Sin(i * 2)))
                .Floats(comes + 0.12 * i, beat, beats, new(2.4f * (1 - share) + 0.8f, 0, 0));
            ring.Solid("Cylinder 24", default, new(width, 0.1f, thick), material, new(-90, 0, 0));
        }

        // Round and round: in front of it to the right, and behind it to the left.
        for (var i = 0; i < 6; i++)
        {
            var (level, round) = (3.5f + 3.8f * i, beat * (1 + i % 2 * 0.5f));
            var reach = 4 + 11 * MathF.Pow(level / height, 1.2f);
            var thing = all.Part("Round", new(-reach, level, 0)).Floats(comes - i * 0.7, round, beats * 2, new(2 * reach, 0, 0))
                .Part("Depth", new(0, 0, 2.5f)).Floats(comes - i * 0.7 - round / 2, round, beats * 2, new(0, 0, -7))
                .Part("Spin", default).Ticks(comes, beat, beats, new(0, 0, i % 2 == 0 ? 70 : -70), Ease.Linear);
            thing.Transform.LocalScale = new(1.35f);
            if (i == 2) thing.Take(Fair.AirBalloon(beat, 2, -2, paints.FarRust, paints.FarPale, paints.FarRoof, stripes: 6).Within(comes, goes + 2));
            else if (i % 2 == 1) AddCow(thing);
            else AddHouse(thing);
        }

        return piece;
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
