using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The sea with its horizon, islands and waves, and the whale among them.
internal sealed partial class DespacitoCourse
{
    // The tilt and the distance of the camera over the sea, and at the end. Both views have the same height.
    private const float Tilt = -27, Distance = 2.1f, LastTilt = -31, LastDistance = 2.65f;

    // The height of the camera above the path. Whatever is as high as the camera is seen at the horizon.
    private static readonly float Eye = 0.5f + Distance * StageObjects.CameraPlace.Length() * MathF.Sin((StageObjects.CameraAngles.X + Tilt) * Maths.Radians);

    // The height to which the camera rises after the last note, and the duration of this movement in seconds.
    private const float LastEye = 23.4f, LastMove = 1.9f;

    // Stretches the distances between the layers of a drawing, because distant layers would flicker.
    private const float LayerScale = 4;

    // Degrees by which the first of two prints of a moving shape leans forwards, so that it is in front only above the horizon.
    private const float Lean = 4;

    // The size of the whale's head, and how much lower the head is while it looks like an island. The man stands on its top.
    private const float HeadSize = 0.95f, HeadRise = 7, ManSize = 3.6f;
    private static readonly Vector3 ManPlace = new(0, (WhaleOutlines.HeadHeight - HeadRise) * HeadSize - 0.4f, -1);

    // Adds the sea, which is visible during one phrase.
    private SceneObject AddSea(int phrase, Material foam)
    {
        const float width = 6000;
        var from = course.Phrase(phrase);
        var to = phrase < course.Song.Phrases.Length ? Appears(phrase + 1) : course.Song.End + 60;
        var sea = course.Root.Part("Sea", default).Leaves(to, default, Pages.Cut).Part("Begins", default).Comes(Appears(phrase), default, Pages.Cut);
        sea.Solid("Plane", new(0, -Depth, CourseWay.Ahead(from)), new(width, 0.001f, width), paints.Sea);
        foreach (var (i, time) in course.Beats(from - 3, course.PhraseEnd(phrase) + 16, every: 1.5).Index())
        {
            var side = i % 2 == 0 ? 1 : -1;
            sea.Sheet(SeaOutlines.Wave, At(time, side * (8 + 30 * Parts.Any(i, phrase))) + new Vector3(0, 0.05f, 0), 0.8f + 0.8f * Parts.Any(i, phrase + 9), 0.01f, foam);
        }

        return sea;
    }

    // Returns the place on the sea that is `aside` units to the right of the path where the line is at `time`.
    private Vector3 At(double time, float aside) => new(course.Way.MeanX(time, 6, 0.25) + aside, -Depth, CourseWay.Ahead(time));

    // Draws a shape that stands in the sea in two inks: the whale's ink in front of the sky, and the colour of both inks in front of the sea. The part's
    // origin is on the sea, `up` units below that of the outline.
    private void Print(SceneObject part, float size, string outline, float up = 0)
    {
        part.Transform.LocalScale = new(size, MathF.Abs(size), LayerScale);
        var shape = part.Part("Print", new(0, up, 0));
        shape.Draw(0, paints.Both, outline);
        var above = SeaOutlines.Above(outline, (Eye + Depth) / MathF.Abs(size) - up);
        if (above.Length > 0) shape.Draw(1, paints.Whale, above);
    }

    private void AddIslands(SceneObject sea, params ReadOnlySpan<(double Time, float Aside, float Size, string Outline)> islands)
    {
        foreach (var (time, aside, size, outline) in islands) Print(sea.Part("Island", At(time, aside)), size, outline);
    }

    // Returns a part whose shapes lie on the sea. Their upper ends point ahead.
    private static SceneObject OnTheSea(SceneObject sea, Vector3 place) => sea.Part("Flat", place + new Vector3(0, 0.12f, 0), new(90, 0, 0));

    // The man stands on an island and calls. The answer comes from below.
    private void StandOnTheIsland()
    {
        var sea = AddSea(1, paints.Light);
        var place = At(course.Phrase(2) + 2.6, 7);
        Print(sea.Part("Island", place), HeadSize, WhaleOutlines.Head, -HeadRise);
        Caller.Draw(sea.Part("Man", place + ManPlace), ManSize, paints.Ink);
        Sing(OnTheSea(sea, place), default, -90, 18, paints.Light, [course.Bar(1), .. Answers(1, 2)]);
        AddIslands(sea, (10, -78, 1.5f, SeaOutlines.Hump), (17, 60, 2.2f, SeaOutlines.Peak), (28, -90, 3.4f, SeaOutlines.Peak));
    }

    // The island was the whale: in each bar, its tail rises before the line, and the path runs below the fluke.
    private void RaiseTheTail()
    {
        const float ahead = 5;
        var sea = AddSea(2, paints.Both);
        for (var bar = 3; bar <= 6; bar++)
        {
            var time = course.Bar(bar + 0.5);
            AddTail(sea.Part("Tail", At(time + ahead, bar % 2 == 0 ? -14 : 14)), 1 + 0.3f * bar, time, time + 3.5 * beat);
        }

        Caller.Draw(sea.Part("Boat", At(course.Phrase(2) + 4.4, -12) + new Vector3(0, 1.2f, 0)), 2.4f, paints.Ink, paints.Ink);
        AddIslands(sea, (24, -100, 1.6f, SeaOutlines.Hump), (31, 190, 2.6f, SeaOutlines.Peak));
    }

    // Adds a tail that comes out of the sea at the time `rises` and goes down at the time `dives`.
    private void AddTail(SceneObject place, float size, double rises, double dives)
    {
        var deep = new Vector3(0, -14 * size, 0);
        Print(place.Part("Dives", default).Leaves(dives, deep, 0.4f).Part("Rises", default).Rises(rises, deep, 0.5f).Part("Size", default), size, WhaleOutlines.Tail, 5.6f);
    }

    // At night the whale swims away through a gate of rock, and the man's boat follows with the line. When the music stops, only the boat and an island are
    // left. The man sings the three notes himself, and nobody answers.
    private void FallSilent()
    {
        var (from, silence) = (course.Phrase(5), course.Bar(17));
        var sea = AddSea(5, paints.Both);
        var whale = sea.Part("Swims away", default).Floats(from, (float)(silence - from), 1, new(30, 0, 260), Ease.InQuad);
        AddTail(whale.Part("Tail", At(from + 9.5, 0)), 2, from, silence - 0.4);
        TakeOnBoard(sea);
        var rocks = sea.Part("Rocks", default).Leaves(silence, default, Pages.Cut);
        rocks.Part("Gate", At(silence - 0.4, 0)).Draw(0, paints.Both, SeaOutlines.Arch);
        AddIslands(rocks, (from + 12, -80, 1.8f, SeaOutlines.Hump), (from + 20, 90, 2.4f, SeaOutlines.Peak));
        AddIslands(sea.Part("Listens", default).Rises(silence, new(0, -60, 0), Pages.Cut), (course.Song.End - 0.5, 0, 1.4f, WhaleOutlines.Head));
    }

    // The crowd sings the tune: in each bar, the whale leaps over the path.
    private void Leap()
    {
        const float radius = 32, half = 116, ahead = 5.4f, size = 1.9f;
        var (sea, seconds) = (AddSea(6, paints.Light), (float)course.Song.BarLength / 2);
        for (var bar = 19; bar <= 22; bar++)
        {
            var time = course.Bar(bar);
            var place = sea.Part("Leap", At(time + ahead, 0));
            place.Transform.LocalScale = new(bar % 2 == 0 ? -1 : 1, 1, 1);
            foreach (var (angle, ink) in new[] { (-Lean, paints.Whale), (0, paints.Both) })
            {
                // The whale is slow at the highest point.
                var whale = place.Part("Print", new(0, Eye + Depth, 0), new(angle, 0, 0)).Part("Up", new(0, -12 - Eye - Depth, 0), new(0, 0, -half))
                    .Ticks(time, seconds, 1, new(0, 0, half), Ease.OutSine).Part("Down", default).Ticks(time + seconds, seconds, 1, new(0, 0, half), Ease.InSine)
                    .Part("Whale", new(0, radius, 0));
                whale.Transform.LocalScale = new(size, size, LayerScale);
                whale.Draw(0, ink, WhaleOutlines.Side);
                whale.Part("Shoulder", new(-3, -1.6f, 0)).Sways(time, beat / 2, 8, new(0, 0, 12)).Draw(0, ink, WhaleOutlines.Fin);
                foreach (var furrow in WhaleOutlines.Furrows) whale.Draw(1, paints.Light, furrow);
                whale.Draw(1, paints.Light, Oval(-5.4f, 0.2f, 0.9f, 0.9f));
                whale.Draw(2, paints.Ink, Oval(-5.5f, 0.2f, 0.5f, 0.5f));
                Caller.Draw(whale.Part("Rider", new(-1.4f, 2.7f, 0)), -0.9f, paints.Ink);
            }
        }

        var from = course.Phrase(6);
        AddIslands(sea, (from + 12, 110, 1.6f, SeaOutlines.Hump), (from + 19, -110, 2.4f, SeaOutlines.Peak), (from + 28, 140, 3.4f, SeaOutlines.Peak),
            (course.Song.End - 0.5, 0, 1, SeaOutlines.Hump));
    }

    // The first picture again. With each of the notes, the island rises. On the last one it opens its mouth, and the path is its tongue.
    private void ShowTheWhale()
    {
        var (from, end) = (course.Phrase(8), course.Song.End);
        course.Wear(paints.Finish, end, Pages.Cut);
        double[] notes = [.. Word.Concat(Word.Select(static note => note + 2)).Select(note => from + note * beat)];
        var rise = new Vector3(0, HeadRise * HeadSize / notes.Length, 0);
        var sea = AddSea(8, paints.Light);
        var place = course.On(end).Place + new Vector3(0, -Depth, 12);
        // The whale grows as much as the camera rises, so that the horizon still separates its two colours.
        var whale = sea.Part("Whale", place - rise * notes.Length).Steps(rise, notes).Part("Size", default)
            .Swells(end, LastMove, 1, new((LastEye + Depth) / (Eye + Depth)));
        var head = whale.Part("Head", default);
        Print(head, HeadSize, WhaleOutlines.OpenHead);
        foreach (var side in new[] { -1, 1 })
        {
            head.Draw(1, paints.Light, Oval(13.3f * side, 11, 3.4f, 3.4f));
            head.Draw(2, paints.Ink, Oval(12.9f * side, 11.3f, 1.9f, 1.9f));
            var arm = sea.Part("Arm", place + new Vector3(18 * side * HeadSize, 0, 1)).Rises(end, new(0, -20, 0), 0.4f).Part("Waves", default).Sways(end, beat, 16, new(0, 0, 5));
            arm.Transform.LocalScale = new(side, 1, 1);
            arm.Draw(0, paints.Both, WhaleOutlines.Arm);
        }

        // The closed mouth covers the open one, and is slightly larger.
        const float larger = 0.4f;
        var lips = head.Part("Lips", new(0, WhaleOutlines.MouthHeight + larger, 0)).Shrinks(end, new(1, 0.02f, 1), 0.3f)
            .Part("Place", new(0, -WhaleOutlines.MouthHeight, 0));
        lips.Transform.LocalScale = new(1.05f, 1, 1);
        lips.Draw(3, paints.Both, WhaleOutlines.Mouth);
        lips.Draw(4, paints.Light, WhaleOutlines.Smile);
        // The dark inside of the mouth has a floor and a back, so that the path runs into it.
        const float depth = 16;
        var inside = whale.Part("Inside", default).Rises(end, new(0, -60, 0), Pages.Cut);
        inside.Solid("Plane", new(0, 0.1f, depth / 2), new(28, 0.001f, depth), paints.Ink);
        inside.Part("Back", new(0, 0, depth)).Draw(0, paints.Ink, "-14,0 14,0 14,13 -14,13");
        for (var i = -7; i <= 7; i++) head.Part("Baleen", default).Comes(end, default, Pages.Cut).Draw(-1, paints.Light, WhaleOutlines.Baleen(i));
        Caller.Draw(whale.Part("Man", ManPlace + rise * notes.Length), ManSize, paints.Ink);
        AddIslands(sea, (end + 12, -105, 1.6f, SeaOutlines.Hump), (end + 20, 130, 1.8f, SeaOutlines.Hump));
    }
}
