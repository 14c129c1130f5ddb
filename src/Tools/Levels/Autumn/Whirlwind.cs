using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// A whirlwind that moves with the line and carries objects around. It comes nearer at `near`. At `lifts` it grows and moves to the right, where it lifts the
/// path. At `goes` it rises into the sky.
/// </summary>
internal sealed class Whirlwind(AutumnPaints paints, float beat, double comes, double near, double lifts, double goes)
{
    private const int Bands = 13;

    // The height of the funnel in world units, before it grows.
    private const float Height = 19;

    // The time in seconds from one band to the next one while the funnel comes down from the clouds.
    private const float Descent = 0.04f;

    // The time in seconds in which the funnel grows and moves to the right.
    private const float Growth = 2.8f;

    private readonly int beats = (int)((goes - comes) / beat) + 4;

    /// <summary>Builds the whirlwind. Its origin is on the ground.</summary>
    public SceneObject Build(Kite kite)
    {
        var piece = new SceneObject("Whirlwind");
        piece.Add<fallowObj_New>(static follows => (follows.y, follows.SmoothX, follows.SmoothSpeed) = (false, true, 2.4f));
        var whole = piece.Part("Near", new(9, 0, 25)).Floats(near - 1.5, 2.4f, 1, new(0, 0, -5))
            .Part("Aside", default).Floats(lifts - 1, Growth, 1, new(8, 0, 2))
            .Part("Walk", default).Floats(comes, 4 * beat, beats / 4, new(3, 0, 0));
        var column = whole.Part("Column", default).Leaves(goes, new(0, 70, 0), 1.5f).Part("Gone", default).Bursts(goes + 1.5, 0.01f, 0.1f);
        var tower = column.Part("Tower", default).Swells(lifts - 1, Growth, 1, new(1.2f, 2.2f, 1.2f));
        AddBands(tower);
        AddClouds(tower);
        AddPrey(column.Part("Prey", default).Floats(lifts - 1, Growth, 1, new(0, 7, 0)), kite);
        DrawIn(whole.Part("Fades", default).Bursts(goes, 0.01f, 1));
        return piece;
    }

    private void AddBands(SceneObject tower)
    {
        for (var i = 0; i < Bands; i++)
        {
            var share = (i + 0.5f) / Bands;
            var width = 1.4f + 15 * MathF.Pow(share, 1.7f);
            tower.Part("Band", new(0, Height * share, 0)).Floats(comes + 0.12 * i, beat, beats, new(1.4f * MathF.Sin(3f * i / Bands) + 0.3f, 0, 0))
                .Part("Growth", default).Grows(comes + Descent * (Bands - i), 0.4f)
                .Part("Spin", default).Ticks(comes, beat / 2, 2 * beats, new(0, 90, 0), Ease.Linear)
                .Solid("Facets 14", default, new(width, 2.6f * Height / Bands, width), i % 2 == 0 ? paints.Gale : paints.Gust, new(8, 0, 0));
        }
    }

    // Adds the clouds above the funnel, and the dust around its foot.
    private void AddClouds(SceneObject tower)
    {
        for (var i = 0; i < 9; i++)
        {
            var way = new Vector3(MathF.Cos(i * 2.4f), 0, MathF.Sin(i * 2.4f));
            var cloud = 13 + 5 * Any(i, 71);
            tower.Part("Dust", 2.4f * way + new Vector3(0, 0.4f, 0)).Grows(comes + Descent * Bands + 0.05 * i, 0.4f)
                .Floats(comes + 0.2 * i, beat, beats, new(0.5f, 0.9f, 0))
                .Solid("Facets 8", default, new(2.2f + 1.6f * Any(i, 70)), i % 2 == 0 ? paints.Gust : paints.Gale);
            tower.Part("Cloud", 11 * way + new Vector3(0, Height + 1.6f * Any(i, 72), 0)).Grows(comes - 0.3 + 0.04 * i, 0.6f)
                .Floats(comes + 0.3 * i, 2 * beat, beats, new(1.5f, 0, 0))
                .Solid("Facets 12", default, new(cloud, 5.4f, cloud), i % 2 == 0 ? paints.Gale : paints.Gust);
        }
    }

    // Adds houses, cows and the kite, which circle around the funnel.
    private void AddPrey(SceneObject column, Kite kite)
    {
        const int count = 6, flown = 4;
        for (var i = 0; i < count; i++)
        {
            // The kite flies above the houses, so that no house hides it.
            var (reach, level) = i == flown ? (9.6f, 12.8f) : (11 + 1.6f * (i % 3), i % 2 == 0 ? 8 : 9.5f + 1.3f * (i * 2 % 5));
            var thing = column.Part("Round", new(0, level, 0), new(0, 60 * i, 0))
                .Rises(comes + 1.2 + 0.3 * i, new(0, -30, 0), 1, Ease.OutCubic).Ticks(comes, beat, beats, new(0, 52, 0), Ease.Linear)
                .Part("Tumble", new(reach, 0, 0)).Sways(comes, beat, beats, new(0, 40, i % 2 == 0 ? 24 : -24));
            // The kite always faces the player.
            if (i == flown)
                kite.AddCloth(thing.Part("Gone", default).Bursts(goes - 0.2, 0.01f, 0.4f)
                    .Part("Faces the player", default, new(0, -60 * i, 0)).Ticks(comes, beat, beats, new(0, -52, 0), Ease.Linear), 1);
            else if (i % 2 == 1) thing.Take(Cow.Build(1.2f, paints));
            else AddHouse(thing, 2.6f);
        }
    }

    // Adds long curved tracks on the ground, which turn around the foot of the whirlwind.
    private void DrawIn(SceneObject whirl)
    {
        const int arms = 6, steps = 16;
        const float reach = 95, foot = 3, sweep = 2.7f;
        var outline = string.Join(' ', Enumerable.Range(0, steps + 1).Select(static i => Corner(i, 0))
            .Concat(Enumerable.Range(1, steps - 1).Reverse().Select(static i => Corner(i, 0.34f))));
        var tracks = whirl.Part("Tracks", new(0, 0.15f, 0)).Grows(comes + Descent * Bands, 2, Ease.InOutSine)
            .Ticks(comes + Descent * Bands, beat, beats, new(0, 16, 0), Ease.Linear);
        for (var i = 0; i < arms; i++)
            tracks.Part("Track", default, new(0, 360f * i / arms, 0)).Sheet(outline, default, 1, 0.01f, i % 2 == 0 ? paints.Deep : paints.Motif);

        static string Corner(int step, float late)
        {
            var share = (float)step / steps;
            var (away, (sin, cos)) = (foot + (reach - foot) * share * share, MathF.SinCos(late - sweep * share));
            return FormattableString.Invariant($"{away * cos:0.#},{away * sin:0.#}");
        }
    }

    private void AddHouse(SceneObject place, float size)
    {
        place.Solid("Cube", default, new Vector3(1, 0.8f, 1) * size, paints.Pale);
        place.Board("-0.62,0 0.62,0 0,0.62", new(0, 0.4f * size, 0), size, size, 1.16f * size, paints.Rust);
        place.Solid("Cube", new Vector3(0, -0.1f, 0) * size, new Vector3(0.28f, 0.5f, 1.04f) * size, paints.Dark);
    }
}
