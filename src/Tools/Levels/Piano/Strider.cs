using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The conductor at full height. He stands astride the path and plays the keys with his shoes. His origin is on the keys, between the shoes.</summary>
internal sealed record Strider(Conductor Conductor)
{
    // The length of a leg, and the angle in degrees by which it is spread.
    private const float Leg = 10.5f;
    private const float Spread = 31;

    private const string Trouser = "Hull 0,0.6 1.5,1.5 0,-3.4 1.25,1.25 0,-6.6 1.05,1.05 0,-10 1.15,1.15";
    private const string Shoe = "Hull 1.1,0.1 0.7,0.6 0,0.35 0.95,0.85 -1.5,0.05 0.95,0.6 -2.5,-0.05 0.8,0.4";

    /// <param name="lands">The time in seconds at which he jumps onto the keys.</param>
    /// <param name="goes">The time in seconds at which he jumps away.</param>
    /// <param name="steps">The notes that his shoes play alternately.</param>
    public SceneObject Build(double lands, double goes, float beat, IReadOnlyList<double> steps)
    {
        const float height = 60, fall = 0.7f, flight = 0.8f;
        var piece = new SceneObject("Strider");
        piece.Add<Landmark>();
        var whole = piece.Part("Goes", default).Leaves(goes, new(0, height, 0), flight, Ease.InBack)
            .Part("Lands", default).Lands(lands, height, fall)
            .Part("Squeezed", default).Answers([new(lands + 0.12, 60, 1)], stretch: new(1.08f, 0.8f, 1.08f), attack: 0.12f, release: 0.5f);
        var waist = whole.Part("Waist", new(0, Leg * MathF.Cos(Spread * Maths.Radians) + 0.4f, 0));
        var beats = (int)((goes + flight - lands) / beat) + 1;
        waist.Part("Bobs", default).Floats(lands, beat / 2, 2 * beats, new(0, -0.5f, 0)).Take(Conductor.Leads(lands, beat, beats, hasLegs: true));
        foreach (var side in new[] { -1, 1 }) AddLeg(waist, side, steps.Where((_, step) => step % 2 == (side > 0 ? 0 : 1)));
        return piece;
    }

    // Adds a leg, whose shoe strikes at the given times.
    private void AddLeg(SceneObject waist, int side, IEnumerable<double> steps)
    {
        const float down = 0.16f;
        var leg = waist.Part("Leg", new(side * 1.2f, 0, 0), new(0, 0, side * Spread))
            .Answers(steps.Select(static time => new PlayedNote(time - down, 60, 1)), turn: new(0, 0, side * 13), attack: 0.2f, release: down * 1.6f);
        leg.Solid(Trouser, default, Vector3.One, Conductor.Coat);
        leg.Part("Foot", new(0, -Leg, 0), new(0, 0, side * -Spread)).Solid(Shoe, default, Vector3.One, Conductor.Ink);
    }
}
