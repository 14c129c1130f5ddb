using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A washing line with pegs and clothes.</summary>
internal sealed class Laundry(ChaosPaints paints)
{
    /// <summary>Adds a line through the origin, across the whole window.</summary>
    public void AddLine(SceneObject place) => place.Draw(0, paints.Ink, Outlines.Box(-30, 30, -0.09f, 0.09f));

    /// <summary>Adds the pegs that hold the curls of a moustache. They use the units of the moustache.</summary>
    public void AddPegs(SceneObject moustache)
    {
        foreach (var side in Pages.Sides)
        {
            var peg = moustache.Part("Peg", new(7.9f * side, 6.6f, -0.35f), new(0, 0, -6 * side));
            peg.Draw(0, paints.Ink, Outlines.Box(-0.95f, 0.95f, -2, 2));
            peg.Draw(1, paints.Paper, Outlines.Box(-0.5f, 0.5f, -1.55f, 1.55f));
        }
    }

    /// <summary>Adds a pair of striped socks. The origin is the place of their pegs.</summary>
    public void AddSocks(SceneObject place)
    {
        foreach (var side in Pages.Sides)
        {
            var sock = place.Part("Sock", new(0.95f * side, 0, 0), new(0, 0, 3 * side));
            sock.Draw(1, paints.Ink, Outlines.Blob(1, (-0.7f, 0.2f), (0.7f, 0.2f), (0.7f, -2.4f), (1.9f, -3.2f), (1.7f, -4.2f), (0, -4.2f), (-0.8f, -3.4f),
                (-0.7f, -1.6f)));
            sock.DrawAll(2, paints.Paper, new[] { -0.7f, -1.5f, -2.3f }.Select(static y => Outlines.Box(-0.72f, 0.7f, y - 0.18f, y + 0.18f)));
        }
    }

    /// <summary>Adds a pair of underpants. The origin is the place of the pegs.</summary>
    public void AddPants(SceneObject place)
    {
        place.Draw(1, paints.Paper, Outlines.Halves(new(0, 0.1f), new(2, 0.1f), new(2.5f, -2.9f), new(0.7f, -3.2f), new(0, -2)));
        place.DrawAll(2, paints.Ink, [Outlines.Box(-2.05f, 2.05f, -0.62f, -0.42f), Outlines.Box(-0.07f, 0.07f, -2, -0.5f)]);
    }
}
