using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// How the elk moves.
internal sealed partial class GreatElk
{
    /// <summary>Makes the elk lift its legs one after another on the spot, and nod. Each leg takes `step` seconds.</summary>
    public GreatElk Treads(float step)
    {
        foreach (var (i, leg) in legs.Index()) leg.Thigh.Floats(i is 1 or 2 ? step : 0, step, -1, new(0, 0.8f, 0));
        Body.Floats(0, step, -1, new(0, 0.3f, 0));
        Head.Sways(0, 2 * step, -1, new(3, 0, 3));
        return this;
    }

    /// <summary>Makes the elk walk or run on the spot between two times. Diagonally opposite legs move together. At the end, the elk stands still.</summary>
    /// <param name="step">The duration of a step in seconds.</param>
    /// <param name="swing">The largest angle of the thighs to the vertical, in degrees.</param>
    public GreatElk Walks(float step, float swing, double from, double to)
    {
        // An even number of swings ends where it began.
        var swings = 2 * (int)Math.Ceiling((to - from) / step / 2);
        var start = Math.Max(to - swings * step, 0);
        foreach (var (i, leg) in legs.Index())
        {
            var way = i is 1 or 2 ? swing : -swing;
            leg.Knee.Transform.LocalEulerAngles = new(-swing, 0, 0);
            leg.Knee.Sways(start + step / 2, step, swings, new(way, 0, 0));
            leg.Thigh.Sways(start, step, swings, new(way, 0, 0));
            Turns(leg.Knee, to + step / 2, step / 2, new(swing + way, 0, 0));
            Turns(leg.Thigh, to, step / 2, new(way, 0, 0));
        }

        Body.Floats(start + step / 2, step / 2, 2 * swings, new(0, 0.04f * swing, 0));
        Head.Sways(start, step, swings, new(4, 0, 0));
        return this;
    }

    /// <summary>Makes the elk blink at these times in seconds.</summary>
    public GreatElk Blinks(params IEnumerable<double> times)
    {
        PlayedNote[] blinks = [.. times.Select(static time => new PlayedNote(time, 0, 1))];
        foreach (var eye in Head.Children.Where(static part => part.Name == "Eye"))
            eye.Child("Lid")!.Answers(blinks, static lid =>
            {
                lid.move = new(0, -0.75f, -0.35f);
                lid.attack = 0.07f;
                lid.release = 0.16f;
            });
        return this;
    }

    /// <summary>Makes the eyes look straight ahead instead of at the line.</summary>
    public GreatElk LooksAhead()
    {
        foreach (var look in Head.FindAll<LookAtHero>()) look.RemoveNow();
        return this;
    }

    /// <summary>Closes the eyes between two times.</summary>
    public GreatElk ClosesItsEyes(double from, double to)
    {
        const float seconds = 0.3f;
        var shut = new Vector3(0, -0.5f, -0.3f);
        foreach (var eye in Head.Children.Where(static part => part.Name == "Eye"))
        {
            Hold(eye.Child("Lid")!, "Closes").Floats(from, seconds, 1, shut);
            Hold(eye.Child("Closes")!, "Opens").Floats(to, seconds, 1, -shut);
        }

        return this;
    }

    /// <summary>Makes the elk lose its footing at `time`: its legs slide apart. It stands up again at `until`.</summary>
    public GreatElk Slips(double time, double until)
    {
        const float deep = 2.4f, apart = 30, slide = 0.18f, rise = 0.4f;
        var low = new Vector3(0, -deep, 0);
        foreach (var (hip, _, _, side, _) in legs)
        {
            var aside = new Vector3(0, 0, apart * MathF.Sign(side));
            Hold(hip, "Slips").Floats(time, slide, 1, low, Ease.OutQuad).Ticks(time, slide, 1, aside, Ease.OutQuad);
            Hold(hip, "Stands up").Floats(until, rise, 1, -low, Ease.OutBack).Ticks(until, rise, 1, -aside, Ease.OutBack);
        }

        Hold(Body, "Slips").Floats(time, slide, 1, low, Ease.OutQuad);
        Hold(Body, "Stands up").Floats(until, rise, 1, -low, Ease.OutBack);
        Hold(Head, "Starts").Ticks(time, slide, 1, new(-16, 0, 0), Ease.OutBack);
        Hold(Head, "Calms down").Ticks(until, rise, 1, new(16, 0, 0), Ease.InOutSine);
        return this;
    }

    /// <summary>Makes the elk lie down, with its legs folded below its body.</summary>
    public GreatElk LiesDown(double time)
    {
        const float deep = 12.6f, seconds = 0.8f;
        foreach (var leg in legs)
        {
            Hold(leg.Hip, "Lies down").Floats(time, seconds, 1, new(0, -deep, 0), Ease.InOutSine);
            Turns(leg.Thigh, time, seconds, new(leg.IsFront ? 80 : -80, 0, 0));
        }

        Hold(Body, "Lies down").Floats(time, seconds, 1, new(0, -deep, 0), Ease.InOutSine);
        return this;
    }

    /// <summary>Turns a part by these angles in degrees, for good.</summary>
    public GreatElk Turns(SceneObject part, double time, float seconds, Vector3 by)
    {
        Hold(part, "Turns").Ticks(time, seconds, 1, by, Ease.InOutSine);
        return this;
    }

    // Puts a new parent between a part and its parent, for a motion of its own. The new parent has the position of the part.
    private static SceneObject Hold(SceneObject part, string name)
    {
        var holder = part.Parent!.Part(name, part.Transform.LocalPosition);
        part.Transform.LocalPosition = default;
        return holder.Take(part);
    }
}
