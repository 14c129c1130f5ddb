/*
 * Builds two kinds of storm cloud from the same faceted drawing: a front of two rows that rises as
 * one, and a wall whose clouds climb one after another. In both, an outer part carries the
 * departure and inner parts carry the rise and the drift, so these movements add up. `AddFacets`
 * draws each cloud, and `Strike` adds the lightning to the outermost piece, so bolts do not move
 * with the clouds.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The storm clouds at the horizon.</summary>
internal sealed class StormClouds(AutumnPaints paints, float beat)
{
    private const string Bolt = "0,0 1.6,4.4 0.5,4.2 1.5,8 -1,3.4 0.2,3.6";

    /// <summary>Builds a storm front that rises between the times `from` and `stands`, and sinks from `goes` on.</summary>
    public SceneObject Storm(double from, double stands, double goes, IReadOnlyList<double> bolts)
    {
        const int count = 11;
        var piece = new SceneObject("Storm");
        var front = piece.Part("Goes", default).Leaves(goes, new(0, -60, 0), 0.01f)
            .Part("Front", default).Comes(from, new(0, -34, 0), (float)(stands - from), Ease.OutSine);
        for (var row = 0; row < 2; row++)
            for (var i = 0; i < count; i++)
            {
                // The second row is shifted by half a step, 8.5 units, to cover the gaps of the
                // first. Outlines reach from -1 to 1, so a `size` of 17 makes a cloud 34 wide,
                // twice the spacing.
                var (x, size) = ((i - (count - 1) / 2f + 0.5f * row) * 17, 17 + 6 * Any(i, 30 + row));
                // The remainder gives neighbours different depths, so overlapping boards do not
                // share a plane. The second row, at -0.2 to 0.4, stays in front of the first, at
                // 0.8 to 1.4.
                var cloud = front.Part("Cloud", new(x, -12 - 7 * row + 6 * Any(i, 32), 0.8f - row + 0.3f * (i % 3)))
                    .Floats(from, 2 * beat, 20, new(2 - 4 * Any(i, 33), 1, 0));
                AddFacets(cloud, i % 2 == 0 ? size : -size, 0.46f * size, paints.Rain, row == 1);
            }

        front.Solid("Cube", new(0, -31, 0), new(200, 22, 0.1f), paints.Cloud);
        Strike(piece, bolts, left: -27);
        return piece;
    }

    /// <summary>Builds a wall of clouds that rises row by row, and moves up and away at `passes`.</summary>
    public SceneObject Bank(double from, double full, double passes, IReadOnlyList<double> bolts)
    {
        const int rows = 4, across = 7, first = 4;
        const float high = 7.2f, apart = 25;
        var piece = new SceneObject("Bank");
        var bank = piece.Part("Passes", default).Leaves(passes, new(0, 60, 0), 0.01f);
        for (var row = 0; row < rows; row++)
            for (var i = 0; i < across; i++)
            {
                var number = row * across + i;
                // Column 4 leads in each row, and the others follow by 0.2 of a row's step per
                // column. With `from` = 0 and `full` = 8 a step is 2 seconds, and the last cloud
                // starts at 3.8 * 2 = 7.6.
                var (size, grows) = (17 + 6 * Any(number, 36), from + (row + 0.2 * Math.Abs(i - first)) * (full - from) / rows);
                // Higher clouds are nearer, so that the wall leans over the land.
                var place = new Vector3((i - across / 2 + 0.5f * (row % 2)) * apart + 5 * Any(number, 38),
                    -22 + high * row + 3 * Any(number, 37), 3 - row + 0.3f * (i % 3));
                // The offset cancels the height of the row, so all rows climb from about y = -36:
                // row 3 stands near -0.4 and starts 35.6 lower.
                var cloud = bank.Part("Cloud", place).Floats(grows, 4 * beat, 6, new(2.5f, 0.6f, 0))
                    .Part("Growth", default).Comes(grows, new(0, -14 - high * row, 0), 3, Ease.OutSine);
                AddFacets(cloud, i % 2 == 0 ? size : -size, 0.42f * size, paints.Thunder, row % 2 == 0);
            }

        Strike(piece, bolts, 3.2f, 15);
        return piece;
    }

    // Adds a cloud that is lit from above. `materials` begins with the darkest.
    private static void AddFacets(SceneObject cloud, float width, float height, IReadOnlyList<Material> materials, bool isDark)
    {
        (string Outline, int Light)[] facets =
        [
            ("-0.6,-0.85 0.45,-1 1,-0.3 0.2,-0.12 -1,-0.2", 0), ("-1,-0.2 0.2,-0.12 0.1,0.5 -0.82,0.42", 1),
            ("0.2,-0.12 1,-0.3 0.86,0.36 0.1,0.5", 0), ("-0.82,0.42 0.1,0.5 0.36,1 -0.4,0.92", 2), ("0.1,0.5 0.86,0.36 0.36,1", 1),
        ];
        // Light runs from 0 to 2 and bright clouds shift it by one, so `materials` needs four
        // entries for them and three for dark ones.
        foreach (var (outline, light) in facets) cloud.Board(outline, default, width, height, 0.05f, materials[isDark ? light : light + 1]);
    }

    private void Strike(SceneObject storm, IReadOnlyList<double> bolts, float size = 1, float right = 6, float left = -9)
    {
        // Even bolts go left and odd ones right, each farther out: with the defaults, x = -9, 9,
        // -15, 15. A bolt shoots up from 70 units below and starts to drop back 0.35 seconds
        // later.
        foreach (var (i, bolt) in bolts.Index())
            storm.Part("Bolt", new(i % 2 == 0 ? left - 3 * i : right + 3 * i, -19, -1)).Comes(bolt, new(0, -70, 0), 0.06f, Ease.OutQuad)
                .Part("Gone", default).Leaves(bolt + 0.35, new(0, -70, 0), 0.06f)
                .Board(Bolt, default, i % 2 == 0 ? size : -size, size, 0.1f, paints.Lightning);
    }
}
