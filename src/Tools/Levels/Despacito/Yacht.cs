using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Small sailing boats. One of them takes the line on board.</summary>
internal static class Yacht
{
    private const string Deck = "-0.5,-0.36 -0.3,-0.5 0.18,-0.42 0.5,0 0.18,0.42 -0.3,0.5 -0.5,0.36";

    public static SceneObject Build(SceneObject parent, float beat, DespacitoPaint paint)
    {
        var boat = parent.Part("Yacht", default);
        // The boat turns about the line's head and lies behind it, so that its sails hide no corner.
        var swing = boat.Part("Swing", default);
        Fill(swing.Part("Behind", new(0, 0, -1.9f)), 1,  paint.Cream, paint.Coral, paint.Cream, paint.Teal);
        var sails = Clips.Of("Sail", beat * 4, ("Swing", "LocalEulerAngles.Z", [(0, 0), (beat, 4), (beat * 3, -4), (beat * 4, 0)]));
        boat.Add<Animator>(animator => animator.States = Clips.States(sails, 0, ("animVal", 1, Turn("Left", 80)), ("animVal", 2, Turn("Right", -80))));
        boat.Add<YachtController>();
        return boat;
    }

    /// <summary>Builds the boat's parts, with the bow forwards.</summary>
    public static void Fill(SceneObject boat, float size, Material hull, Material stripe, Material sail, Material flag)
    {
        var body = boat.Part("Hull", default, new(0, -90, 0));
        body.Solid("Plate " + Deck, new(0, 0.1f * size, 0), new Vector3(2.9f, 0.7f, 1.5f) * size, hull);
        body.Solid("Plate " + Deck, new(0, 0.5f * size, 0), new Vector3(3.1f, 0.16f, 1.66f) * size, stripe);
        body.Solid("Plate " + Deck, new(0, 0.56f * size, 0), new Vector3(2.5f, 0.14f, 1.2f) * size, hull);
        body.Solid("Cube", new Vector3(0.2f, 1.8f, 0) * size, new Vector3(0.1f, 2.7f, 0.1f) * size, stripe);
        body.Solid("Plate 0,0 -1,0 0,1", new Vector3(0.08f, 0.8f, 0) * size, new Vector3(1.5f, 0.07f, 2.2f) * size, sail, new(-90, 0, 0));
        body.Solid("Plate 0,0 0.9,0 0,1", new Vector3(0.32f, 0.8f, 0) * size, new Vector3(1,  0.07f, 1.7f) * size, flag, new(-90, 0, 0));
    }

    // Returns an animation that turns the boat, first slightly too far and then back.
    private static AnimationClip Turn(string name, float from)
    {
        var clip = Clips.Of(name, 1.2f, ("Swing", "LocalEulerAngles.Y", [(0, from), (0.28f, -from * 0.14f), (0.5f, from * 0.05f), (0.75f, 0), (1.2f, 0)]),
            ("Swing", "LocalEulerAngles.Z", [(0, 0), (0.16f, from * 0.26f), (0.5f, -from * 0.06f), (0.8f, 0), (1.2f, 0)]));
        clip.IsLooping = false;
        return clip;
    }
}
