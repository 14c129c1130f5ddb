using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages behind the path and the things beside the path, in the order of the song.
internal sealed partial class MountainsCourse
{
    private const string Fir = "-0.12,-0.4 -0.12,0.4 -0.8,0.4 -0.3,1.1 -0.6,1.1 0,2.6 0.6,1.1 0.3,1.1 0.8,0.4 0.12,0.4 0.12,-0.4";

    private static readonly int[] Sides = [-1, 1];

    // Distance between two ridges, in units of the page. All of them lie between the page and its first layer.
    private const float RidgeDepth = 0.012f;

    // The position, relative to the last elk, at which the lane behind the finish disappears. The scarf continues the lane there.
    private static readonly Vector3 ScarfEnd = new(0.95f, 1.5f, 0.74f);

    private float Beat => course.Beat;

    // Adds a child that leaps with the horn's calls, which start in these bars.
    private void AddChild(SceneObject page, Vector3 place, float size, float scarf, Vector3 octave, params ReadOnlySpan<int> calls)
    {
        var child = page.Part("Leaper", place);
        foreach (var bar in calls) child = child.Leaps(course.Bar(bar), Beat, octave);
        Leaper.Draw(child, size, scarf, paints.Child, paints.Scarf);
    }

    // Black trunks stand in the snow beside the path. In bar 4 the snow falls off, and they turn out to be legs.
    private void RunBetweenTheLegs()
    {
        // The time in seconds at which the line passes the first leg.
        const double first = 0.6;
        var page = Page(1);
        AddRidges(page, 4.3f, 1);
        AddChild(page, new(2, 5.8f, 0), 0.85f, 1.4f, new(0, 2, 0), 1, 4);
        foreach (var (i, time) in course.Beats(first, course.Bar(10) + LegLead, every: 2).Index())
        {
            var leg = new SceneObject("Leg");
            // The legs that are not there from the start stamp on the beats.
            var stamps = Math.Round((time - first - LegLead) / Beat) * Beat;
            var part = leg.Part("Goes", default).Leaves(Appears(10), default, Pages.Cut).Part("Stamps", default);
            if (stamps > course.Bar(4) - 0.01) part.Comes(stamps - 0.2, new(0, 44, 0), 0.2f, Ease.InQuad);
            else part = part.Part("Lifts", default).Floats(course.Bar(4) + i % 4 * Beat, Beat / 2, 2, new(0, 5, 0), Ease.OutCubic);
            AddLeg(part);
            if (stamps < course.Bar(4))
                part.Parent!.Part("Drift", new(0, -0.2f, 0)).Leaves(course.Bar(4), new(0, -3, 0), 0.2f)
                    .Draw(8, paints.Page, Ink.Shape([.. Curve(new(-3.4f, 0, 0), new(-1.6f, 2.3f, 0), new(0.2f, 3, 0), new(1.8f, 2, 0), new(3.4f, 0, 0))]));
            course.PutFree(leg, time, i % 2 == 0, 2, LegHeight, 4, 18);
        }
    }

    // The path runs below the belly of the elk, on which the child knocks twice.
    private void LeapAtTheBelly()
    {
        var page = Page(7);
        page.Draw(0, paints.Elk, Ink.Shape(Twofold([.. Curve(new(0, 7.9f, 0), new(4, 8.1f, 0), new(8, 8.8f, 0), new(14, 10.4f, 0)), new(0, 12, 0)])));
        AddChild(page, new(0.1f, 4.7f, 0), 0.9f, 1.6f, new(0, 1.7f, 0), 7);
    }

    // Adds a leg with a cloven hoof.
    private void AddLeg(SceneObject parent)
    {
        const float width = 3.6f;
        parent.Draw(0, paints.Elk, ElkOutlines.Leg(width));
        parent.Draw(1, paints.Page, Ink.Shape(new(-0.04f * width, -0.1f, 0), new(0, 0.5f * width, 0), new(0.04f * width, -0.1f, 0)));
    }

    // Adds snowy ridges, one behind the other. They sink while the path climbs. `foot` is the height of the page at which the slope ends.
    private void AddRidges(SceneObject page, float foot, int bar)
    {
        foreach (var (row, paint) in paints.Ridges.Index())
        {
            var ridge = page.Part("Ridge", new(0, foot, RidgeDepth * (row + 1))).Floats(course.Bar(bar), 12 * Beat, 1, new(0, -0.5f * row, 0), Ease.Linear).Part("Side", default);
            // Every second land is mirrored, so that neighbouring pages differ.
            ridge.Transform.LocalScale = new(bar % 2 == 0 ? -1 : 1, 1, 1);
            ridge.Draw(0, paint, Ridge(row));
        }
    }

    // Returns the outline of a ridge with long slopes to the right. The nearest ridge has `row` 0.
    private static string Ridge(int row) => row switch
    {
        0 => "-24,-1 -24,0.6 -17,2 -9,0.2 -5.2,1.4 -1,0.1 3.4,0.7 8.8,2.2 17,0.3 24,1.4 24,-1",
        1 => "-24,-0.5 -24,2 -13,0.8 -8,3 -4.6,1.9 0.4,1.9 2.6,1 5.4,2.5 13,0.8 19,3.4 24,2 24,-0.5",
        _ => "-24,0 -24,2 -20,4.6 -11,1.4 -3.4,4.2 -2.4,3.6 4,1.6 7,3.2 11.6,5 24,1 24,0",
    };

    // A mountain with snow on its top opens its eyes, and then pricks up its ears.
    private void WakeTheMountain()
    {
        var page = Page(10);
        AddRidges(page, 2.6f, 10);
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

    // The child slides down a white slope. In bar 15 the slope opens an eye: it is the nose of the elk.
    private void SlideDownTheNose()
    {
        const int bars = 4;
        var head = Page(13, y: -0.06f).Part("Head", default).Sways(course.Bar(13), 4 * Beat, bars + 1, new(0, 0, 1));
        ElkOutlines.DrawHead(head, paints.Elk);
        ElkOutlines.DrawFace(head.Part("Face", default).Comes(course.Bar(15), default, Pages.Cut), paints.Page);
        // Firs stand on the slope until the elk throws them off.
        foreach (var (i, (x, y)) in new[] { (5.4f, 9.7f), (2.5f, 8), (0.9f, 7.1f) }.Index())
            head.Part("Fir", new(x, y, 0)).Leaves(course.Bar(15) + i * Beat / 4, new(2, 8, 0), 0.4f, Ease.OutQuad)
                .Draw(0, paints.Ridges[^1], Fir);
        var child = head.Part("Slides", new(3.4f, 8.7f, 0)).Floats(course.Bar(13), bars * 4 * Beat, 1, new(-7.2f, -2.5f, 0), Ease.Linear)
            .Part("Leaps off", default).Floats(course.Bar(17), 4 * Beat, 1, new(0, 2.4f, 0), Ease.OutCubic).Part("Leans", default, new(0, 0, 20));
        Leaper.Draw(child, 0.9f, -2.4f, paints.Child, paints.Scarf);
    }

    // The path runs to a muzzle. In bar 21 the mouth opens, and the path is the tongue.
    private void PutOutTheTongue()
    {
        var page = Page(18);
        course.Wear(paints.Tongue, Appears(21), Pages.Cut);
        var jaw = page.Part("Opens", new(0, 5.4f, 0)).Pops(course.Bar(21), 0.2f).Part("Jaw", new(0, -1.4f, 0));
        jaw.Draw(0, paints.Elk, Ink.Shape(Twofold([.. Curve(new(0, -5, 0), new(2.2f, -4.6f, 0), new(3.7f, -2.8f, 0), new(4.4f, 0, 0), new(4, 2, 0)), new(0, 2, 0)])));
        jaw.Draw(1, paints.Mark, Ink.Shape(Twofold([.. Curve(new(0, -3.9f, 0), new(1.9f, -3.6f, 0), new(3.1f, -2.1f, 0), new(3.7f, 0.2f, 0), new(3.4f, 1.6f, 0)), new(0, 1.6f, 0)])));
        var muzzle = page.Part("Muzzle", default).Floats(course.Bar(21), 0.2f, 1, new(0, 0.5f, 0), Ease.OutCubic);
        muzzle.Draw(2, paints.Elk, Ink.Shape(Twofold([.. Curve(new(0, 3.5f, 0), new(2, 3.5f, 0), new(4, 4, 0), new(4.9f, 5.6f, 0), new(4.4f, 7.6f, 0),
            new(3.7f, 9.4f, 0), new(4, 12, 0)), new(0, 12, 0)])));
        foreach (var side in Sides) muzzle.Draw(3, paints.Page, Blob(side, (1.5f, 5.2f), (1.9f, 6.4f), (3.1f, 6.8f), (3.5f, 6), (2.7f, 5.5f), (2.1f, 4.9f)));
        // Only wide windows show the antlers.
        foreach (var side in Sides)
        {
            var antler = muzzle.Part("Antler", new(5.4f * side, 10.2f, 0), new(0, 0, -46 * side));
            antler.Transform.LocalScale = new(1.5f * side, 1.5f, 1);
            antler.Draw(1, paints.Elk, ElkOutlines.Antler);
        }

        AddChild(page, new(0, 7.6f, 0), 0.8f, 1.8f, new(0, 0.8f, 0), 18);
    }

    // Bare trees stand beside the path and on a ridge. In bar 28 they rise: they are the antlers of elks.
    private void WakeTheForest()
    {
        const float size = 0.9f;
        var wakes = course.Bar(28);
        // The horizon rises while the sledge goes down.
        var page = Page(25).Part("Land", default).Floats(Boards, 1.5f, 1, new(0, 1.8f, 0));
        course.Wear(paints.Awake, Appears(28), Pages.Cut);
        AddRidges(page, 2.4f, 25);
        var elk = page.Part("Elk", new(0, 0.2f, 0)).Rises(wakes, new(0, -3.4f, 0), 0.3f);
        ElkOutlines.DrawFront(elk, elk, paints.Elk, paints.Mark);
        // From bar 28 on, the child sits on the sledge.
        AddChild(elk.Part("Goes", default).Leaves(Appears(28), default, Pages.Cut), new(0, 6.9f, 0), 0.8f, 1.4f, new(0, 2, 0), 25);
        // The ridge hides the head until the elk rises.
        page.Part("Near ridge", new(0, 2.6f, 0)).Draw(6, paints.Snow, "-24,-30 -24,0.2 -12,1.5 -6,0.4 -1,1.1 4,0.7 12,1.9 24,0 24,-30");
        foreach (var (i, time) in course.Beats(course.Bar(25) - 1, Alights, every: 2).Index())
        {
            var other = new SceneObject("Elk");
            var place = other.Part("Goes", default).Leaves(Appears(32), default, Pages.Cut).Part("Comes", default).Comes(Appears(25), default, Pages.Cut).Part("Size", default);
            place.Transform.LocalScale = new(size, size, 1);
            var rises = wakes + i % 4 * Beat / 2;
            ElkOutlines.DrawFront(place.Part("Head", default).Flows(rises, 0.25f, isUpwards: true, Ease.OutBack),
                place.Part("Antlers", default).Rises(rises, new(0, -6.4f, 0), 0.25f), paints.Elk, paints.Mark);
            place.Draw(6, paints.Snow, Ink.Shape([.. Curve(new(-3, -0.4f, 0), new(-1.6f, 0.4f, 0), new(0.4f, 0.6f, 0), new(1.9f, 0.3f, 0), new(3, -0.4f, 0))]));
            // Only wide windows show every second pair.
            course.PutFree(other, time, i % 2 == 0, 3, 11, i % 4 < 2 ? 3 : 20, 36);
        }
    }

    // Seen from above, the path runs through the elk's footprints. The child tries to leap out of them.
    private void LeaveFootprints()
    {
        const float size = 2.3f, childSize = 3;
        Page(32);
        // Only wide windows show the prints on the left and on the right.
        foreach (var (i, (bar, aside)) in new[] { (32.6, 0), (35.4, 0), (34, -37), (33.4, 39), (36.2, 39) }.Index())
        {
            var time = course.Bar(bar);
            var print = new SceneObject("Footprint");
            var flat = print.Part("Goes", default).Leaves(Appears(36), default, Pages.Cut).Part("Comes", default).Comes(Appears(32), default, Pages.Cut)
                .Part("Lies", default, new(90, i % 2 == 0 ? 6 : -6, 0));
            // The layers of the child must not rise above the path.
            flat.Transform.LocalScale = new(1, 1, 0.5f);
            var shape = flat.Part("Size", default);
            shape.Transform.LocalScale = new(size, size, 1);
            ElkOutlines.DrawPrint(shape, paints.Elk, paints.Mark);
            if (aside == 0) AddChild(flat, new(i == 0 ? -8 : 7.6f, i == 0 ? -2 : -5, 0), childSize, 1.2f, new(0, 14, 0), i == 0 ? 32 : 35);
            var spot = course.On(time).Straight.Up(-Depth);
            course.Put(print, spot with { Place = spot.Place with { X = course.Way.MeanX(course.Beats(time - 1.5, time + 1.5)) + aside } });
        }
    }

    // A tiny elk stands on a red mountain. In bar 37 the snow below opens its eyes: the mountain is the hat of the child. In bar 39, the elk leaps away.
    private void ExchangeSizes()
    {
        const float size = 0.17f;
        var page = Page(36);
        AddRidges(page, 1, 36);
        page.Draw(0, paints.Child, Oval(0, -2, 13, 14));
        page.Draw(1, paints.Scarf, Ink.Shape([.. Curve(new(-8, 2, 0), new(0, 4.2f, 0), new(8, 2, 0)), new(0.7f, 7.8f, 0), new(-0.7f, 7.8f, 0)]));
        foreach (var side in Sides)
            page.Part("Eye", new(3.4f * side, 1.3f, 0)).Pops(course.Bar(37), 0.2f).Part("Widens", default).Scales(new(1.5f, 1.5f, 1), course.Bar(39))
                .Answers([new(course.Bar(38), 60, 1)], static look => (look.move, look.release) = (new(0, 0.6f, 0), 0.6f))
                .Draw(2, paints.Mark, Oval(0, 0, 1.1f, 1.6f));

        var elk = page.Part("Tiny elk", new(-0.1f, 7.7f, 0)).Leaves(course.Bar(39), new(4, 6, 0), 0.4f).Part("Size", default);
        elk.Transform.LocalScale = new(size, size, 1);
        ElkOutlines.Draw(elk, paints.Elk, paints.Mark);
    }

    // The child reaches the tip of the antler. The picture widens until the whole elk stands on the snow and wears the scarf.
    private void StandOnTop()
    {
        const float size = 0.7f;
        (int Bar, float Scale)[] views = [(42, 0.7f), (44, 0.55f), (46, 0.6f)];
        var page = Page(40);
        AddRidges(page, 2.4f, 40);
        // The footprints of the elk lead to the place on which it stands at last.
        var trail = page.Part("Trail", default).Comes(Appears(46), default, Pages.Cut);
        foreach (var (x, y, share) in new[] { (-8f, -8.6f, 1.5f), (-4.4f, -7.4f, 1.2f), (-5.8f, -5.4f, 0.9f), (-3.9f, -4.5f, 0.7f), (-5, -3.4f, 0.52f), (-4, -2.7f, 0.4f) })
        {
            var print = trail.Part("Print", new(x, y, 0), new(0, 0, -12));
            print.Transform.LocalScale = new(0.13f * share, 0.07f * share, 1);
            ElkOutlines.DrawPrint(print, paints.Ridges[0], paints.Ridges[1]);
        }

        var top = page.Part("Top", new(0.9f, 6, 0));
        foreach (var (bar, _) in views) top = top.Steps(new(0.4f, 0.76f, 0), course.Bar(bar));
        var first = size / views.Aggregate(1f, static (product, view) => product * view.Scale);
        // The elk is so large at first that its legs would reach into earlier pages.
        var elk = top.Part("Begins", default).Comes(Appears(40), default, Pages.Cut).Part("Size", default);
        elk.Transform.LocalScale = new(first, first, 1);
        foreach (var (bar, scale) in views) elk = elk.Scales(new(scale, scale, 1), course.Bar(bar));
        elk = elk.Part("Elk", -ElkOutlines.Top);
        ElkOutlines.Draw(elk, paints.Elk, paints.Mark);
        elk.Part("Wears", default).Rises(course.Bar(46), new(0, 40, 0), 0.3f, Ease.OutCubic).Take(ElkOutlines.Scarf(paints.Scarf, ScarfEnd));
        Vector3 octave = new(2.2f, 3.4f, 0);
        // The child is in the plane of the elk, because it would seem to float above the antler otherwise.
        var child = top.Part("Child", new Vector3(0, 0, 0.5f) - octave).Leaps(course.Bar(40), Beat, octave, isReached: true);
        // The child hops with the last note.
        child = child.Part("Hops", default).Floats(course.Song.End, Beat / 2, 2, new(0, 0.3f, 0), Ease.OutCubic);
        Leaper.Draw(child, 0.75f, 3.4f, paints.Child, paints.Scarf);
    }
}
