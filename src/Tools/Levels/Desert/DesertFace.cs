using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Draws the king's face from the front, as large as an upright page. His mouth is open, and the tongue in it becomes the path.</summary>
internal sealed class DesertFace(DesertPaints paints)
{
    private static readonly string head = DesertKing.Both("0,8 | 4.1,8 4.3,5 4.2,2 3.6,-1.6 | 0,-1.6");
    private static readonly string skull = DesertKing.Both("0,11.4 1.8,11.1 3.4,9.8 4.1,7.6 | 0,7.6");
    private static readonly string whisker = DesertKing.Curves("0,1.5 0.9,1.9 2.6,1.4 4.2,0 5.4,-2.2 | 4.4,-1.9 2.6,-1.1 1,-0.7 0,-0.7");
    private static readonly string mouth = DesertKing.Both("0,-0.4 | 3.4,-0.8 3.9,-2.2 3.6,-4 2.4,-5.6 0,-6.2");
    private static readonly string tongue = DesertKing.Both("0,-1.8 | 1.6,-1.8 2.7,-2.3 2.6,-3.4 1.5,-4.6 0,-5");
    private static readonly string tooth = DesertKing.Both("0,0.6 | 0.4,0.6 0.42,-0.5 | 0.3,-0.7 0,-0.72");
    private const string Eye = "-1.1,0 0,0.95 1.1,0 0,-0.95", Smile = "-1.2,-0.3 0,0.8 1.2,-0.3 1.2,0.25 0,1.4 -1.2,0.25",
        Shut = "-1.3,0.3 0,-0.3 1.3,0.3 1.3,-0.05 0,-0.7 -1.3,-0.05";

    /// <param name="gaze">The direction in which he looks: -1 to the left, and 1 to the right. There, he squeezes his other eye shut.</param>
    public void Draw(SceneObject page, int gaze, bool isHappy = false, bool hasCrown = true)
    {
        page.Draw(0, paints.Skin, head);
        if (!hasCrown) page.Draw(0, paints.Skin, skull);
        else page.Draw(1, paints.Gold, "-4.4,7 -5.9,11 -2.9,8.9 0,11.4 2.9,8.9 5.9,11 4.4,7");
        page.Draw(1, paints.Ink, "-0.3,5.4 0.3,5.4 1,1.9 0,1.2 -1,1.9");
        page.Draw(1, paints.Ink, mouth);
        page.Draw(2, paints.Tongue, tongue);
        page.Draw(3, paints.Groove, "-0.12,-2.2 0.12,-2.2 0,-4");
        foreach (var x in new[] { -2.25f, -1.35f, -0.45f, 0.45f, 1.35f, 2.25f }) page.DrawAt(2, paints.Skin, tooth, new(x, -1.1f), 1, 0);
        foreach (var side in Pages.Sides)
        {
            page.Sized(side).Draw(3, paints.Beard, whisker);
            if (side == gaze)
            {
                page.DrawAt(1, paints.Ink, Shut, new(2.2f * side, 4.2f), 1, 0);
                continue;
            }

            page.Sized(side).Draw(1, paints.Ink, "0.7,5.9 3.5,6.1 3.5,6.8 0.7,6.5");
            page.DrawAt(1, paints.Ink, isHappy ? Smile : Eye, new(2.2f * side + 0.9f * gaze, isHappy ? 4.1f : 4.5f - 0.3f * Math.Abs(gaze)), 1, 0);
        }
    }
}
