using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Moves a great stag: he stands across the path, looks round at the line, and leaps ahead.</summary>
internal static class StagRun
{
    // The angles by which the stag stands across the path, turns ahead before a leap, and turns his head to the line, in degrees. Where the path leads to the left,
    // it runs between his front legs and his hind legs.
    private const float Across = -135, Ahead = 95, Round = -22;

    /// <summary>Puts a stag at the place `start` and lets him make all leaps. Leaps that follow each other without a pause are one movement.</summary>
    public static SceneObject Runs(this GreatStag stag, Vector3 start, float size, Material? shadow, IReadOnlyList<StagLeap> leaps)
    {
        var piece = new SceneObject("Stag");
        piece.Add<Landmark>();
        var way = piece.Part("Way", default);
        foreach (var leap in leaps) way.Floats(leap.Time, leap.Seconds, 1, leap.To - start, Ease.Linear);
        var growth = way.Part("Growth", default);
        growth.Transform.LocalScale = new(size);
        if (shadow is not null) growth.Solid("Cylinder 16", new(-2, 0.3f, 3), new(18, 0.001f, 12), shadow);
        var flight = growth.Part("Arc", default);
        // Each arc ends a little before the next leap, which begins at the height that the stag has then.
        const float share = 0.9f;
        foreach (var leap in leaps) flight.Floats(leap.Time, share * leap.Seconds / 2, 2, new(0, leap.Height / size, 0), Ease.OutQuad);
        var turn = flight.Part("Turns", default, new(0, Across, 0));
        var look = stag.Head.Part("Looks round", default, new(0, Round, 0));
        foreach (var part in stag.Head.Children.Where(part => part != look).ToArray()) part.SetParent(look, keepWorldPose: false);
        foreach (var (from, to) in Movements(leaps))
        {
            turn.Ticks(from - 0.1, 0.3f, 1, new(0, Ahead, 0), Ease.InOutSine);
            turn.Ticks(to - 0.15, 0.35f, 1, new(0, -Ahead, 0), Ease.InOutSine);
            look.Ticks(from - 0.25, 0.2f, 1, new(0, -Round, 0), Ease.InOutSine);
            look.Ticks(to + 0.1, 0.5f, 1, new(0, Round, 0), Ease.InOutSine);
        }

        foreach (var group in leaps.GroupBy(static leap => leap.Seconds)) stag.Gallops([.. group.Select(static leap => leap.Time)], group.Key);
        turn.Take(stag.Piece);
        return piece;
    }

    /// <summary>Lets the stag nod and move his ears on each beat, and blink and wag his tail from time to time.</summary>
    public static GreatStag Listens(this GreatStag stag, IEnumerable<double> beats)
    {
        const int rest = 5;
        PlayedNote[] notes = [.. beats.Select(static beat => new PlayedNote(beat, 0, 1))];
        stag.Head.Answers(notes, static nod => (nod.turn, nod.attack, nod.release) = (new(5, 0, 0), 0.1f, 0.5f));
        foreach (var (i, ear) in stag.Ears.Index())
            ear.Answers(notes.Where((_, beat) => beat % 4 != i), static flick => (flick.turn, flick.release, flick.swings) = (new(0, 0, 16), 0.4f, 4));
        foreach (var eye in stag.Eyes)
            eye.Answers(notes.Where(static (_, beat) => beat % rest == 2), static blink => (blink.stretch, blink.release) = (new(1, 0.05f, 1), 0.25f));
        stag.Tail.Answers(notes.Where(static (_, beat) => beat % rest == 4), static wag => (wag.turn, wag.release, wag.swings) = (new(0, 40, 0), 0.7f, 4));
        return stag;
    }

    // Moves legs and body in each leap.
    private static void Gallops(this GreatStag stag, double[] times, float seconds)
    {
        foreach (var (i, leg) in stag.FrontLegs.Index())
        {
            Swing(leg, 0.5f, -58 - 14 * i);
            Swing(leg.Child("Shin")!, 0.45f, 74);
        }

        foreach (var (i, leg) in stag.HindLegs.Index())
        {
            Swing(leg, 0.5f, 46 + 14 * i);
            Swing(leg.Child("Shin")!, 0.55f, 20);
        }

        Swing(stag.Body, 0.22f, -13);
        Swing(stag.Neck, 0.8f, 12);

        // Turns a part forwards or backwards. The part has turned farthest after the share `when` of the leap.
        void Swing(SceneObject part, float when, float angle) =>
            part.Answers(times.Select(time => new PlayedNote(time + when * seconds, 0, 1)), swing =>
            {
                swing.turn = new(angle, 0, 0);
                swing.attack = when * seconds;
                swing.release = (1.1f - when) * seconds;
            });
    }

    // Returns the start and the end of each movement.
    private static IEnumerable<(double From, double To)> Movements(IReadOnlyList<StagLeap> leaps)
    {
        // Within a shorter pause, the stag does not look round.
        const double pause = 0.9;
        for (var first = 0; first < leaps.Count;)
        {
            var next = first + 1;
            while (next < leaps.Count && leaps[next].Time - End(next - 1) < pause) next++;
            yield return (leaps[first].Time, End(next - 1));
            first = next;
        }

        double End(int leap) => leaps[leap].Time + leaps[leap].Seconds;
    }
}
