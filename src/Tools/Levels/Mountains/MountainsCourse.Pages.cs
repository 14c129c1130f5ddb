using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.CrystalPage;

namespace Segno.Tools;

// The pages behind the path, in the order of the song.
internal sealed partial class MountainsCourse
{
    private static readonly int[] Sides = [-1, 1];

    private float Beat => course.Beat;

    // Adds a child that leaps with the horn's calls, which start in these bars.
    private void AddChild(SceneObject page, Vector3 place, float size, float scarf, Vector3 octave, params ReadOnlySpan<int> calls)
    {
        var child = page.Part("Leaper", place);
        foreach (var bar in calls) child = child.Leaps(course.Bar(bar), Beat, octave);
        Leaper.Draw(child, size, scarf, paints.Child, paints.Scarf);
    }

    // Four trunks stand on the snow. In bar 4 they begin to walk.
    private void StandBelowTheLegs()
    {
        var page = Page(1);
        foreach (var (i, (x, y, width)) in new[] { (-4.6f, -6.4f, 4.4f), (4.9f, -4.4f, 3.8f), (2f, 2.2f, 2), (-1.7f, 3.4f, 1.8f) }.Index())
        {
            // Each leg takes one step a bar, on a beat of its own.
            var steps = page;
            foreach (var bar in new[] { 4, 5, 6 })
                steps = steps.Part("Lifts", default).Floats(course.Bar(bar) + i * Beat, Beat / 2, 2, new(0.6f, 2.4f, 0), Ease.OutCubic);
            AddLeg(steps, x, y, width, 2 * i);
        }

        AddChild(page, new(0.1f, 3.6f, 0), 1, 1.2f, new(0, 4.6f, 0), 1, 4);
    }

    // The belly of the elk hangs above the child, who knocks on it twice.
    private void LeapAtTheBelly()
    {
        var page = Page(7);
        page.Draw(0, paints.Elk, Ink.Shape(Twofold([.. Curve(new(0, 8.2f, 0), new(3, 7.8f, 0), new(5.4f, 7, 0), new(7, 8, 0), new(7.6f, 12, 0)), new(0, 12, 0)])));
        foreach (var (i, (x, y, width)) in new[] { (-4.4f, -3.4f, 2.8f), (4.5f, -2.2f, 2.6f), (-2.4f, 2.6f, 1.6f), (2.6f, 3.2f, 1.5f) }.Index()) AddLeg(page, x, y, width, 1 + i);
        AddChild(page, new(0.1f, 3.5f, 0), 1, 1.6f, new(0, 3.1f, 0), 7);
    }

    // Adds a leg with a cloven hoof.
    private void AddLeg(SceneObject page, float x, float y, float width, int layer)
    {
        var leg = page.Part("Leg", new(x, y, 0));
        leg.Draw(layer, paints.Elk, ElkOutlines.Leg(width));
        leg.Draw(layer + 1, paints.Page, Ink.Shape(new(-0.04f * width, -0.1f, 0), new(0, 0.5f * width, 0), new(0.04f * width, -0.1f, 0)));
    }

    // A mountain with snow on its top opens its eyes, and then pricks up its ears.
    private void WakeTheMountain()
    {
        var page = Page(10);
        page.Draw(0, paints.Elk, "-15,-12 -4.6,4.6 -2.2,7.4 -1.4,7.1 0.3,9 1.5,7.4 2.3,7.6 4.9,4.4 15,-12");
        page.Draw(1, paints.Mark, "-2.2,7.4 -1.4,7.1 0.3,9 1.5,7.4 2.3,7.6 2.9,6.85 2,6.4 1.2,6.9 0.3,5.9 -0.6,6.8 -1.5,6.1 -2.1,6.8 -2.8,6.7");
        foreach (var side in Sides)
        {
            page.Part("Ear", new(3.8f * side, 5.4f, 0.02f), new(0, 0, -38 * side)).Grows(course.Bar(12), 0.2f)
                .Draw(0, paints.Elk, Ink.Shape([.. Curve(new(-0.8f, -1, 0), new(-1, 1, 0), new(0, 3, 0)), .. Curve(new(0, 3, 0), new(1, 1, 0), new(0.8f, -1, 0))]));
            var eye = page.Part("Opens", new(1.9f * side, 4.6f, 0)).Pops(course.Bar(11), 0.2f);
            eye.Draw(1, paints.Mark, Oval(0, 0, 1.7f, 1.3f));
            eye.Draw(2, paints.Elk, Oval(0.2f, 0.2f, 0.7f, 0.8f));
        }

        AddChild(page, new(4.2f, 5.8f, 0), 0.8f, 1.6f, new(-0.8f, 2.4f, 0), 10);
    }

    // The child slides down the nose of the elk, whose head looks in from the right.
    private void SlideDownTheNose()
    {
        const int bars = 4;
        var head = Page(13, y: -0.06f).Part("Head", default).Sways(course.Bar(13), 4 * Beat, bars + 1, new(0, 0, 1));
        ElkOutlines.DrawHead(head, paints.Elk, paints.Page);
        var child = head.Part("Slides", new(3.4f, 8.7f, 0)).Floats(course.Bar(13), bars * 4 * Beat, 1, new(-7.2f, -2.5f, 0), Ease.Linear)
            .Part("Leaps off", default).Floats(course.Bar(17), 4 * Beat, 1, new(0, 2.4f, 0), Ease.OutCubic).Part("Leans", default, new(0, 0, 20));
        Leaper.Draw(child, 0.9f, -2.4f, paints.Child, paints.Scarf);
    }

    // A muzzle hangs into the page. In bar 21, the child leaps onto the nose. The elk puts out its tongue, but does not reach the child.
    private void PutOutTheTongue()
    {
        var page = Page(18);
        course.Wear(paints.Tongue, Appears(21), Cut);
        var muzzle = page.Part("Muzzle", new(0, 10, 0)).Scales(new(1.4f, 1.4f, 1), course.Bar(21)).Part("Hangs", new(0, -10, 0));
        var tongue = muzzle.Part("Tongue", new(0, 11, 0));
        foreach (var bar in new[] { 21, 22, 23 }) tongue = tongue.Steps(new(0, -3.4f, 0), course.Bar(bar));
        tongue.Draw(0, paints.Mark, Ink.Shape(Twofold([.. Curve(new(0, -8, 0), new(1.4f, -7.6f, 0), new(2.1f, -6, 0), new(1.9f, -3, 0), new(1.7f, 0, 0), new(1.7f, 8, 0))])));
        muzzle.Draw(1, paints.Elk, Ink.Shape(Twofold([.. Curve(new(0, 2.2f, 0), new(1.8f, 2, 0), new(3.3f, 2.8f, 0), new(3.8f, 4.4f, 0), new(3.3f, 6.4f, 0),
            new(2.8f, 8.4f, 0), new(3.2f, 12, 0)), new(0, 12, 0)])));
        foreach (var side in Sides) muzzle.Draw(2, paints.Page, Blob(side, (1.2f, 3.9f), (1.6f, 5), (2.6f, 5.3f), (2.9f, 4.6f), (2.2f, 4.2f), (1.7f, 3.6f)));
        AddChild(page.Part("Below", default).Steps(new(-4.3f, 5, 0), course.Bar(21)), new(4.4f, 1.8f, 0), 0.9f, 2, new(0, 4.4f, 0), 18);
    }

    // The elk from behind. From bar 28 on, it is nearer, and the child hangs on its wagging tail.
    private void ClimbTheRump()
    {
        const float size = 0.84f, nearer = 1.5f;
        var (page, lands) = (Page(25), course.Bar(28));
        course.Wear(paints.Tail, Appears(28), Cut);
        var elk = page.Part("Elk", new(0, 5.7f, 0)).Steps(new(0, 1.5f, 0), lands).Scales(new(nearer, nearer, 1), lands)
            .Sways(course.Bar(25), 2 * Beat, 14, new(0, 0, 1.5f)).Part("Size", new(0, -6, 0));
        elk.Transform.LocalScale = new(size, size, 1);
        elk.Draw(1, paints.Elk, Ink.Shape(Twofold([new(0, 3, 0), .. Curve(new(0.5f, 2.7f, 0), new(1.3f, 1, 0), new(1.6f, -1.6f, 0), new(1.5f, -4, 0)),
            new(1.3f, -5, 0), new(2.9f, -5, 0), .. Curve(new(2.6f, -4, 0), new(2.7f, -1.6f, 0), new(3.6f, 1.6f, 0), new(4.1f, 4.2f, 0), new(3.3f, 6.8f, 0), new(1.4f, 7.9f, 0), new(0, 8, 0))])));
        foreach (var side in Sides)
        {
            var antler = elk.Part("Antler", new(0.9f * side, 7.2f, 0), new(0, 0, -12 * side));
            antler.Transform.LocalScale = new(0.62f * side, 0.62f, 1);
            antler.Draw(0, paints.Elk, ElkOutlines.Antler);
        }

        var tail = elk.Part("Tail", new(0, 6.8f, 0)).Sways(course.Bar(25), Beat, 28, new(0, 0, 24));
        tail.Draw(2, paints.Mark, Blob(1, (-0.3f, 0), (0.3f, 0), (0.7f, -1.8f), (0, -2.7f), (-0.7f, -1.8f)));
        Leaper.Draw(tail.Part("Hangs", new(0, -3.6f, 0)).Comes(lands, new(1.6f, -2, 0), 0.2f), 0.8f, 1.8f, paints.Child, paints.Scarf);
        AddChild(page.Part("Ends", default).Leaves(lands, default, Cut), new(4.1f, 0.2f, 0), 0.9f, 1.6f, new(-2.6f, 6.2f, 0), 25);
    }

    // The child tries to leap out of the elk's footprint. In bar 35 the child stands in the next one.
    private void LeaveFootprints()
    {
        var page = Page(32).Steps(new(0.6f, -19, 0), course.Bar(35));
        foreach (var (i, (x, y, turn)) in new[] { (0, 0, -6), (-0.6f, 19, 5) }.Index())
        {
            var print = page.Part("Print", new(x, y, 0), new(0, 0, turn));
            foreach (var side in Sides)
            {
                print.Draw(0, paints.Elk, Blob(side, (0.7f, 9.6f), (3.4f, 6.6f), (5, 2), (4.6f, -2.4f), (2.6f, -4.6f), (1, -3), (0.5f, 1), (0.4f, 6)));
                // The light falls from the left, so the left edges of the print are in the shade.
                print.Part("Ground", new(0.2f, -0.26f, 0))
                    .Draw(1, paints.Mark, Blob(side, (1.2f, 8.2f), (3.3f, 5.6f), (4.5f, 1.6f), (4.1f, -2), (2.7f, -3.7f), (1.5f, -2.4f), (1.1f, 1), (0.9f, 5.4f)));
                print.Draw(0, paints.Elk, Blob(side, (2, -6.4f), (3.4f, -6), (4.4f, -7.2f), (3.4f, -8.4f), (2.2f, -8)));
            }

            AddChild(page, new(x + 3.7f, y - 1.4f, 0), 0.9f, 1.6f, new(-0.6f, 7, 0), i == 0 ? 32 : 35);
        }
    }

    // Now the child is huge, and a tiny elk stands on the tip of the child's hat. In bar 39, the elk leaps away.
    private void ExchangeSizes()
    {
        const float size = 0.17f;
        var page = Page(36);
        page.Draw(0, paints.Child, Oval(0, -2, 13, 14));
        page.Draw(1, paints.Scarf, Ink.Shape([.. Curve(new(-8, 2, 0), new(0, 4.2f, 0), new(8, 2, 0)), new(0.7f, 7.8f, 0), new(-0.7f, 7.8f, 0)]));
        foreach (var side in Sides)
            page.Part("Eye", new(3.4f * side, 1.3f, 0)).Scales(new(1.5f, 1.5f, 1), course.Bar(39))
                .Answers([new(course.Bar(37), 60, 1), new(course.Bar(38), 60, 1)], static look => (look.move, look.release) = (new(0, 0.6f, 0), 0.6f))
                .Draw(2, paints.Mark, Oval(0, 0, 1.1f, 1.6f));

        var elk = page.Part("Tiny elk", new(-0.1f, 7.7f, 0)).Leaves(course.Bar(39), new(4, 6, 0), 0.4f).Part("Size", default);
        elk.Transform.LocalScale = new(size, size, 1);
        ElkOutlines.Draw(elk, paints.Elk, paints.Mark);
    }

    // The child reaches the tip of the antler. The picture widens until the whole elk stands on the snow and wears the scarf.
    private void StandOnTop()
    {
        const float size = 0.62f;
        (int Bar, float Scale)[] views = [(42, 0.45f), (44, 0.5f), (46, 0.5f)];
        var top = Page(40).Part("Top", new(0.9f, 6, 0));
        foreach (var (bar, _) in views) top = top.Steps(new(0, 0.76f, 0), course.Bar(bar));
        var first = size / views.Aggregate(1f, static (product, view) => product * view.Scale);
        // The elk is so large at first that its legs would reach into earlier pages.
        var elk = top.Part("Begins", default).Comes(Appears(40), default, Cut).Part("Size", default);
        elk.Transform.LocalScale = new(first, first, 1);
        foreach (var (bar, scale) in views) elk = elk.Scales(new(scale, scale, 1), course.Bar(bar));
        elk = elk.Part("Elk", -ElkOutlines.Top);
        ElkOutlines.Draw(elk, paints.Elk, paints.Mark);
        elk.Part("Wears", default).Rises(course.Bar(46), new(0, 40, 0), 0.3f, Ease.OutCubic).Take(ElkOutlines.Scarf(paints.Scarf));
        Vector3 octave = new(2.2f, 3.4f, 0);
        // The child is in the plane of the elk, because it would seem to float above the antler otherwise.
        var child = top.Part("Child", new Vector3(0, 0, 0.5f) - octave).Leaps(course.Bar(40), Beat, octave, isReached: true);
        // The child hops with the last note.
        child = child.Part("Hops", default).Floats(course.Song.End, Beat / 2, 2, new(0, 0.3f, 0), Ease.OutCubic);
        Leaper.Draw(child, 0.75f, 3.4f, paints.Child, paints.Scarf);
    }
}
