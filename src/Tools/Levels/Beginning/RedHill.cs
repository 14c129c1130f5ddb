using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The hero of the level: a hill of red paper with two eyes, which hops when the player taps.
/// </summary>
internal sealed class RedHill(BeginningColors colors, SongMarks song)
{
    /// <summary>The usual height of a hill as a share of its width.</summary>
    public const float Steepness = 0.8f;

    /// <summary>The eyes of the hill: open, and looking at the line.</summary>
    public PaperEyes Eyes => new(colors, song);

    /// <summary>Builds a hill with its foot at the origin and its face towards -z.</summary>
    /// <param name="eyes">The eyes; null for <see cref="Eyes"/>.</param>
    /// <param name="steepness">The height as a share of the width.</param>
    /// <param name="face">The height of the eyes as a share of the hill's height.</param>
    /// <param name="paper">The paper of the hill; null for the red hill.</param>
    public SceneObject Build(float width, PaperEyes? eyes = null, float steepness = Steepness, float face = 0.48f, Material? paper = null)
    {
        var hill = new SceneObject("Hill with eyes");
        var body = AddHops(hill, width);
        body.Solid("Star 8", new(0, steepness * width / 2, 0), new(width, steepness * width, width), paper ?? colors.HillPaper, new(0, 22.5f, 0));
        // The eyes are smaller near the top, where the hill is narrower.
        var room = (1 - face) * width;
        (eyes ?? Eyes).AddTo(body, new(0.22f * room, face * steepness * width, -0.365f * room), 0.4f * room);
        return hill;
    }

    /// <summary>Builds the hill upside down, like a bowl. Its rim is at the height of the origin.</summary>
    public SceneObject BuildBowl(float width)
    {
        var bowl = new SceneObject("Red bowl");
        var body = AddHops(bowl, 0.1f * width);
        body.Solid("Star 8", new(0, -0.2f * width, 0), new(width, 0.4f * width, width), colors.HillPaper, new(180, 22.5f, 0));
        body.Solid("Star 8", new(0, 0.006f * width, 0), new Vector3(0.84f, 0.012f, 0.84f) * width, colors.HillInside, new(0, 22.5f, 0));
        (Eyes with { WatchesPlayer = true }).AddTo(body.Part("Face", new Vector3(-0.15f, 0.05f, 0.4f) * width), new(0.08f * width, 0, 0), 0.15f * width);
        return bowl;
    }

    /// <summary>Builds the hill in a paper boat, with two foxes. The water is at the height of the origin.</summary>
    /// <param name="time">The time in seconds from which the foxes move with the beat.</param>
    public SceneObject BuildShip(float width, double time, float beat, int beats)
    {
        const string side = "-0.3,0 0.3,0 0.5,0.25 0,0.17 -0.5,0.25";
        var ship = new SceneObject("Red ship");
        var body = AddHops(ship, 0.4f * width).Part("Rocks", default).Sways(time, 2 * beat, beats / 2, new(0, 0, 3));
        foreach (var (ahead, paper) in new[] { (0.09f, colors.HillInside), (-0.09f, colors.HillPaper) })
            body.Part("Side", new(0, 0, ahead * width), new(130 * ahead, 0, 0)).Board(side, default, width, width, 0.01f * width, paper);
        body.Part("Hill", new Vector3(0, 0.05f, 0.02f) * width).Take(Build(0.44f * width, steepness: 1.1f));
        body.Part("Mother", new Vector3(-0.3f, 0.08f, 0) * width).Take(SittingFox.Build(colors, time, beat, beats, 0.3f * width));
        body.Part("Cub", new Vector3(0.28f, 0.09f, 0) * width).Take(SittingFox.Build(colors, time, beat, beats, 0.22f * width));
        return ship;
    }

    /// <summary>Returns a part that hops when the player taps.</summary>
    private static SceneObject AddHops(SceneObject piece, float size)
    {
        const float seconds = 0.42f;
        var body = piece.Part("Taps", default).Waits(seconds,
            ("Body", "LocalPosition.Y", [(0, 0), (0.05f, 0), (0.18f, 0.13f * size), (0.33f, 0), (seconds, 0)]),
            ("Body", "LocalScale.Y", [(0, 1), (0.05f, 0.86f), (0.16f, 1.1f), (0.33f, 0.92f), (seconds, 1)]));
        return body.Part("Body", default);
    }
}
