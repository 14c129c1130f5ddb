using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The picture in which the swordsman cuts his boat.
internal sealed partial class SamuraiCourse
{
    // He sits in a boat, strikes at the fly, and cuts the boat. He sinks between its halves, and his hat remains on the water.
    private void CutTheBoat()
    {
        const float lift = 60, size = 0.7f, seconds = 0.14f;
        var (cut, sinks, down) = (course.Bar(13.5), course.Bar(14.5), new Vector3(0, -14, 0));
        var picture = Show(Coast(), paints.BlackPath, new Slash(15, new(0, 7.4f), 10, 1, 0.6f));
        Flash(InSeconds(new(13.5, new(0, 3), 80, 0)));
        var (depth, calm, frightened, hat, water) = (0f, new InkPrint(), new InkPrint(), new InkPrint(), Water());
        figures.DrawShoulders(calm);
        figures.DrawMask(calm.At(0, 0, 1.15f), isFrightened: false);
        calm.Show(Place(4, calm).Shown(0, cut));
        foreach (var side in Pages.Sides)
        {
            var half = new InkPrint();
            figures.DrawHalfBoat(half.At(0, 0, size * side));
            half.Show(Place(2, half).Leaves(sinks, down, 0.3f).Part("Drifts", default).Floats(cut, seconds, 1, new(3 * side, -1.4f, 0))
                .Part("Tilts", default).Ticks(cut, seconds, 1, new(0, 0, lift * side), Ease.OutCubic));
        }

        figures.DrawMask(frightened.At(0, 0, 1.35f), isFrightened: true);
        frightened.Show(Place(0.3f, frightened).Leaves(sinks, down, 0.3f).Part("Appears", default).Shown(cut));
        (figures with { Copper = paints.Ink }).DrawShadowOfHat(hat.At(0, -0.1f, 0.4f));
        figures.DrawHat(hat.At(0, 0, 0.36f));
        hat.Show(Place(6.5f, hat).Floats(cut, seconds, 1, new(0, -2.1f, 0)).Part("Settles", default).Floats(sinks, 0.3f, 1, new(0, -3.3f, 0)));
        water.Show(Place(0, water));

        // Adds a part for a drawing, in front of the parts before it.
        SceneObject Place(float y, InkPrint drawing)
        {
            var part = picture.At(0, 0).Part("Place", new(0, y, -depth));
            depth += drawing.Height;
            return part;
        }
    }

    // Returns the sky and some mountains, which are visible in wide windows.
    private InkPrint Coast()
    {
        var print = new InkPrint(paints.Paper);
        foreach (var (x, height) in new[] { (-17.6f, 7.4f), (11.6f, 3.6f), (17, 5.4f) })
            print.At(x, 0, height).Draw(paints.Ink, Twofold([new(0, 0, 0), .. Curve(new(1.5f, 0, 0), new(0.6f, 0.4f, 0), new(0.1f, 1, 0)), new(0, 1, 0)]));
        return print;
    }

    // Returns the sea and some ripples. It hides what lies below its surface.
    private InkPrint Water()
    {
        var print = new InkPrint();
        print.Draw(paints.Copper, Strip(-24, 0.9f));
        print.Strokes(paints.Paper, Pages.Sides.SelectMany(static side => new Vector3[][]
        {
            [new(1.6f * side, 0.3f, 0.03f), new(3 * side, 0.2f, 0.2f), new(4.9f * side, 0.35f, 0.03f)],
            [new(3.2f * side, -0.4f, 0.03f), new(4.2f * side, -0.5f, 0.18f), new(5.4f * side, -0.35f, 0.03f)],
        }));
        return print;
    }
}
