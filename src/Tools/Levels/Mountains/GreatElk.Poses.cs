using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The elk in other poses than on its four legs.
internal sealed partial record GreatElk
{
    /// <summary>Adds an elk that swells up to a ball at `time`. The origin is its middle. Returns the head.</summary>
    /// <param name="turn">Angle in degrees by which the head looks aside.</param>
    public SceneObject AddBalloon(SceneObject elk, double time, ElkMood mood, float turn = 0)
    {
        const float slim = 0.5f, swell = 0.2f;
        const string ball = "-8.8,0 2.4,2.4 -7.4,0 5.4,5.4 -5,0 7.8,7.8 0,0 9.4,9.4 5,0 7.8,7.8 7.4,0 5.4,5.4 9,0 2.4,2.4 9.4,0 0.1,0.1";
        var body = elk.Part("Body", default).Stretches(time, new(slim, slim, 0.9f), swell, Ease.OutBack);
        AddWool(body, ball, high: 1.07f);
        foreach (var seam in new[] { -90, 90 }) body.Sew(Sewing.Ridge(ball, 1, 6.9f, 2.2f, seam), 0.36f, Thread);
        AddTail(elk, new(0, 2, 9.2f));
        foreach (var side in Pages.Sides)
            foreach (var end in Pages.Sides)
            {
                var place = new Vector3(4.6f * side, -6.4f, 4.6f * end);
                var hip = elk.Part("Hip", place).Rises(time, -slim * place, swell).Part("Spread", default, new(-24 * end, 0, 24 * side));
                AddLeg(hip.Scaled(0.8f));
            }

        var neck = new Vector3(0, 5.6f, -6.4f);
        return AddHead(elk.Part("Neck", neck, new(0, turn, 0)).Rises(time, new(0, -0.3f * neck.Y, 0), swell), 1.2f, mood);
    }

    /// <summary>Adds an elk that sits on the ground like a person, with its hooves in front of its belly. Returns the head.</summary>
    public SceneObject AddSitting(SceneObject elk)
    {
        AddWool(elk, "0.6,1.4 4.6,3.6 0.6,4 7.6,5.6 0.6,9 7.8,6 0.8,14 6.2,5.2 0.8,19 4.8,4.2 0.4,23 3,3");
        foreach (var side in Pages.Sides)
        {
            AddLeg(elk.Part("Hind leg", new(4.4f * side, 3, -1), new(84, -52 * side, 0)).Scaled(0.9f));
            AddLeg(elk.Part("Foreleg", new(6.4f * side, 16, -2), new(48, 14 * side, 0)).Scaled(0.8f));
        }

        return AddHead(elk.Part("Neck", new(0, 25.4f, -1)), 1.3f, ElkMood.Tired);
    }

    /// <summary>Adds a foreleg that grips the edge of a blanket from behind. The origin is the middle of the edge, which is a roll three units thick.</summary>
    public void AddGrip(SceneObject place)
    {
        place.Hull("5,-2 1.5,1.5 3,2.4 1.5,1.4 0,4 1.5,1.2 -3,2.8 1.6,1.2 -4.2,0.4 1.7,1.2", Face);
        place.Hull("-4.3,0.4 1.9,1.4 -4.5,-1.4 2,1.5 -4.3,-3 1.7,1.2", Eyes);
    }

    /// <summary>
    /// Raises an elk on its hind legs. `elk` is a result of <see cref="Build"/>. Returns the part that holds the elk, with the hind hooves at its origin.
    /// </summary>
    public static SceneObject RearUp(SceneObject elk, float angle)
    {
        const float hip = 13.4f, behind = 9.4f, reach = 34;
        foreach (var leg in elk.Children.Where(static part => part.Name == "Hip"))
            leg.Transform.LocalEulerAngles += new Vector3(leg.Transform.LocalPosition.Z > 0 ? -angle : reach, 0, 0);
        var place = new SceneObject("Rears up");
        place.Part("Hips", new(0, hip, 0), new(angle, 0, 0)).Part("Elk", new(0, -hip, -behind)).Take(elk);
        return place;
    }

    /// <summary>Lets a head look aside until `time`, and then ahead again. `by` moves the pupils to the right and up, as the player sees them.</summary>
    public static void Look(SceneObject head, Vector2 by, double time)
    {
        foreach (var eye in head.Children.Where(static part => part.Name == "Eye")) eye.Child("Pupil")!.Rises(time, new(by, 0), 0.2f);
    }
}
