using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The hall and the endless piano.
internal sealed partial class PianoCourse
{
    private void BuildInstrument()
    {
        new PianoHall(course, paint, views).Build().SetParent(course.Root);
        Wear();
        course.Put(Concert.Spotlight(paint.Spot), course.On(0).Straight);
        foreach (var (start, _) in course.Jumps) course.Put(show.Thrower(start, course.FloorAt(start).Width), course.On(start));
        for (var bar = -1; bar < LastBar; bar++)
            foreach (var (from, to, height) in terraces.In(bar))
                BuildOctave(bar, from, to, At(bar) with { Place = new(Aside(bar), height, bar * parts.Octave) });
        foreach (var (key, before, behind) in terraces.Steps)
        {
            var bar = (float)key / Keyboard.WhiteKeys;
            var place = new Vector3(Aside(bar), MathF.Min(before, behind), bar * parts.Octave);
            course.Put(show.Step(MathF.Abs(behind - before), IsInside((int)bar), behind > before), At(bar) with { Place = place });
        }
    }

    // Sets the colours of each phrase. When the line has fallen, only the path is lit until the second note of phrase 8.
    private void Wear()
    {
        foreach (var (look, phrase) in paint.Phrases.Zip(song.Phrases))
        {
            var time = phrase.Time == course.Phrase(8) ? phrase.Time + course.Beat : phrase.Time;
            course.Put(Moods.Colors(time, look, 0.35f), course.On(time));
        }

        course.Put(Moods.Colors(Floors.End + 0.2, paint.Night, 1), course.On(Floors.End + 0.2));
    }

    // Builds the part of an octave between two white keys.
    private void BuildOctave(int bar, int from, int to, Spot spot)
    {
        if (!IsInside(bar)) course.Put(IsDrawnOut(bar) ? DrawOut(parts.Keys(bar, from, to), new(70, 0, 0)) : parts.Keys(bar, from, to), spot);
        if (IsInside(bar) || IsDrawnOut(bar)) course.Put(MoreStrings(bar, from, to), spot);
        course.Put(parts.Strings(bar, from, to), spot);
        course.Put(show.Rim(bar, from, to, at => Aside(at) - Aside(bar)), spot);
        if (HasHammers(bar)) course.Put(parts.Hammers(bar, from, to), spot);
    }

    // Whether the path leads through the inside of the piano in a bar of the song. Bars are counted from 0.
    private static bool IsInside(int bar) => bar is >= 17 and < 28;

    // Whether a row of small hammers lies between the keys and the strings of a bar.
    private static bool HasHammers(int bar) => bar is >= 11 and <= 18 or >= 28 and <= 30;

    // Whether the keys in a bar are drawn out of the piano at the start of phrase 5, so that strings take their place.
    private static bool IsDrawnOut(int bar) => bar is >= 13 and < 17;

    private SceneObject DrawOut(SceneObject thing, Vector3 by)
    {
        var piece = new SceneObject("Drawer");
        piece.Part("Goes", default).Leaves(course.Phrase(5), by, 0.5f).Take(thing);
        return piece;
    }

    // Builds the strings and the rim to the right of the path, which mirror those to the left.
    private SceneObject MoreStrings(int bar, int from, int to)
    {
        var piece = new SceneObject("Inside");
        var mirror = piece.Part("Comes", default);
        if (IsDrawnOut(bar)) mirror.Comes(course.Phrase(5), new(0, -14, 0));
        mirror = mirror.Part("Mirror", default);
        mirror.Transform.LocalScale = new(-1, 1, 1);
        mirror.Take(parts.Strings(bar, from, to));
        mirror.Take(show.Rim(bar, from, to, at => Aside(bar) - Aside(at)));
        return piece;
    }
}
