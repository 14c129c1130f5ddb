using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.InkFigure;

namespace Segno.Tools;

/// <summary>Further stances of the swordsman, who looks to the right. A standing man would be about 10 units tall.</summary>
/// <param name="ink">The paint of the clothes.</param>
/// <param name="light">The paint of the hat and of the folds in the clothes.</param>
internal sealed class Stances(Material ink, Material light, Material sash, Material blade)
{
    /// <summary>Builds the swordsman in a leap, seen from the side, with the sword behind the head.</summary>
    public SceneObject Leap()
    {
        var body = new SceneObject("Leaping swordsman");
        Draw(body, 0, blade, new(0.8f, 9.3f, 0.4f), new(-1.6f, 10.6f, 0.42f), new(-4.6f, 11.2f, 0.36f), new(-7.6f, 10.9f, 0.04f));
        // The rear leg is stretched, and the front knee is pulled up.
        Fill(body, 1, ink, new(-0.6f, 5.6f, 0), new(-3.4f, 4.3f, 0), new(-7.4f, 3.1f, 0), new(-6.6f, 2.6f, 0), new(-7, 1.9f, 0), new(-5.6f, 2.1f, 0),
            new(-5.4f, 1.4f, 0), new(-2.6f, 2.4f, 0), new(0.2f, 3.4f, 0), new(1.4f, 4.6f, 0));
        Fill(body, 2, ink, new(-0.4f, 5.4f, 0), new(1.6f, 5.6f, 0), new(4.8f, 5.2f, 0), new(5.3f, 4.3f, 0), new(4.7f, 2.6f, 0), new(5.1f, 1.1f, 0),
            new(4, 1.6f, 0), new(3.3f, 0.9f, 0), new(3, 2.8f, 0), new(1.6f, 3.2f, 0), new(-0.4f, 3.6f, 0));
        Draw(body, 2, ink, new(-7.2f, 2.6f, 0.5f), new(-8, 2.2f, 0.4f), new(-8.6f, 1.4f, 0.1f));
        Draw(body, 2, ink, new(3.9f, 1.2f, 0.5f), new(4.8f, 0.7f, 0.5f), new(6, 0.8f, 0.1f));
        // The coat flies behind the swordsman.
        Fill(body, 3, ink, new(2.7f, 8.3f, 0), new(2.3f, 6.4f, 0), new(1.3f, 4.8f, 0), new(-0.9f, 4.9f, 0), new(-3.4f, 5.3f, 0), new(-5.6f, 6.6f, 0),
            new(-4.4f, 6.5f, 0), new(-5, 7.6f, 0), new(-2.6f, 7, 0), new(-0.6f, 8, 0), new(1, 8.9f, 0));
        Draw(body, 4, ink, new(1.6f, 8, 1.3f), new(0, 8.9f, 1.2f), new(0.9f, 9.5f, 0.8f));
        Draw(body, 5, light, new(0.4f, 4.9f, 0.02f), new(2.6f, 4.7f, 0.16f), new(4.4f, 4.1f, 0.02f));
        Draw(body, 5, light, new(-1.2f, 4.3f, 0.02f), new(-3.6f, 3.4f, 0.15f), new(-5.6f, 2.7f, 0.02f));
        Draw(body, 5, light, new(1.6f, 7.6f, 0.02f), new(-0.4f, 6.9f, 0.15f), new(-3, 6.4f, 0.02f));
        Draw(body, 6, sash, new(-0.8f, 5.4f, 0.34f), new(0.6f, 5.1f, 0.5f), new(1.9f, 5.4f, 0.34f));
        Draw(body, 6, sash, new(-0.6f, 5.4f, 0.3f), new(-2.6f, 5.9f, 0.34f), new(-4.4f, 5.2f, 0.3f), new(-6.6f, 5.7f, 0.04f));
        AddHat(body, new(3, 8.6f), 1, -16);
        return body;
    }

    /// <summary>Builds the swordsman on one knee, seen from the side. The sword slides into its sheath for `seconds` and is inside at `time`.</summary>
    public SceneObject Kneel(double time, float seconds)
    {
        var body = new SceneObject("Kneeling swordsman");
        Draw(body, 0, ink, new(1, 3.9f, 0.4f), new(-2.4f, 2.9f, 0.42f), new(-6.4f, 1.2f, 0.3f));
        Fill(body, 1, ink, new(-0.8f, 4, 0), new(-2.4f, 2, 0), new(-5.6f, 1.2f, 0), new(-5, 0.8f, 0), new(-5.6f, 0, 0), new(-0.4f, 0, 0), new(1.2f, 1.6f, 0), new(1.4f, 3.8f, 0));
        Fill(body, 2, ink, new(-0.6f, 4.1f, 0), new(2.2f, 4.3f, 0), new(4.3f, 3.9f, 0), new(4.7f, 3, 0), new(4.2f, 1.6f, 0), new(4.7f, 0, 0), new(2.4f, 0, 0),
            new(2.5f, 1.9f, 0), new(0.6f, 1.9f, 0));
        Draw(body, 2, ink, new(3.4f, 0.2f, 0.4f), new(4.8f, 0.15f, 0.4f), new(6, 0.05f, 0.1f));
        Fill(body, 3, ink, new(1.2f, 7.3f, 0), new(2.1f, 5.6f, 0), new(1.7f, 3.6f, 0), new(-0.9f, 3.4f, 0), new(-3.3f, 1.9f, 0), new(-2.6f, 3, 0),
            new(-3.9f, 3, 0), new(-2, 4.8f, 0), new(-1.1f, 6.6f, 0), new(0, 7.5f, 0));
        Draw(body, 4, light, new(0.6f, 3.4f, 0.02f), new(2.4f, 3.5f, 0.16f), new(3.8f, 3, 0.02f));
        Draw(body, 4, light, new(-1, 2.6f, 0.02f), new(-2.2f, 1.4f, 0.16f), new(-4, 0.7f, 0.02f));
        Draw(body, 4, light, new(0.4f, 6.6f, 0.02f), new(-0.4f, 5.6f, 0.16f), new(-0.9f, 4.4f, 0.02f));
        Draw(body, 5, sash, new(-1.2f, 3.9f, 0.34f), new(0.3f, 3.7f, 0.48f), new(1.8f, 4, 0.34f));
        // The sword moves along its sheath.
        var sword = body.Part("Sword", new(0, 0, -7 * Layer)).Comes(time - seconds, new(3.4f, 1.1f, 0), seconds, Ease.InOutCubic);
        Draw(sword, 0, blade, new(1.2f, 3.95f, 0.36f), new(-2.4f, 2.9f, 0.34f), new(-5.2f, 1.7f, 0.04f));
        Draw(sword, 1, ink, new(1.2f, 3.95f, 0.36f), new(3.8f, 4.75f, 0.34f));
        Draw(sword, 2, ink, new(1, 4.6f, 0.26f), new(1.35f, 3.4f, 0.26f));
        // The end of the sleeve is hidden in front of the black coat.
        Draw(sword, 2, ink, new(2.5f, 4.3f, 0.8f), new(1.7f, 5.1f, 1.2f), new(0, 5.7f, 1.3f), new(-2, 5.2f, 0.7f));
        AddHat(body, new(0.9f, 7.5f), 1.05f, -9);
        return body;
    }

    /// <summary>Builds the swordsman from behind, with the lowered sword. The coat hangs to the ground.</summary>
    public SceneObject Back()
    {
        var body = new SceneObject("Swordsman from behind");
        Fill(body, 1, ink, new(-1.9f, 7.7f, 0), new(-2.9f, 5.4f, 0), new(-3.3f, 2.6f, 0), new(-4.1f, 0.1f, 0), new(-3, 0.5f, 0), new(-2.3f, -0.1f, 0), new(-1.4f, 0.4f, 0),
            new(-0.5f, 0, 0), new(0.3f, 0.6f, 0), new(1.3f, 0, 0), new(2.2f, 0.5f, 0), new(3.5f, 0, 0), new(3, 2.8f, 0), new(2.7f, 5.4f, 0), new(1.9f, 7.7f, 0));
        foreach (var (x, foot) in new[] { (-1.5f, -2.5f), (-0.3f, -0.5f), (1.2f, 1.9f) })
            Draw(body, 2, light, new(0.8f * x, 4, 0.02f), new((x + foot) / 2, 2.4f, 0.15f), new(foot, 0.9f, 0.02f));
        Draw(body, 3, sash, new(-2.8f, 4.8f, 0.4f), new(0, 4.5f, 0.56f), new(2.7f, 4.8f, 0.4f));
        Draw(body, 4, sash, new(0.3f, 4.6f, 0.5f), new(1, 3.4f, 0.5f), new(0.5f, 2, 0.5f), new(1.2f, 0.9f, 0.06f));
        // The right hand holds the sword.
        Draw(body, 4, ink, new(-1.5f, 7.1f, 1.3f), new(-2.9f, 6.2f, 1.3f), new(-3.1f, 4.6f, 0.8f));
        Draw(body, 4, ink, new(1.5f, 7.1f, 1.3f), new(3.1f, 6.3f, 1.5f), new(4.1f, 4.6f, 1));
        Draw(body, 5, ink, new(3.4f, 5, 0.34f), new(4.9f, 3.6f, 0.34f));
        Draw(body, 5, ink, new(4.4f, 3.2f, 0.26f), new(5.3f, 4.1f, 0.26f));
        Draw(body, 5, blade, new(4.9f, 3.6f, 0.42f), new(7, 2, 0.42f), new(9.4f, 0.9f, 0.04f));
        AddHat(body, new(0, 8), 1.15f, 0);
        return body;
    }

    /// <summary>Builds the hat, the face and the blade from very near. At `time`, the blade is in front of the face, and the eyes open.</summary>
    public SceneObject Near(double time)
    {
        var body = new SceneObject("Near swordsman");
        Fill(body, 0, sash, new(-9, 0, 0), new(-6.4f, 2.2f, 0), new(-3, 3.4f, 0), new(3, 3.4f, 0), new(6.4f, 2.2f, 0), new(9, 0, 0), new(9, -6, 0), new(-9, -6, 0));
        Fill(body, 1, ink, new(-3, 6.6f, 0), new(-2.7f, 3.8f, 0), new(-1.3f, 2.1f, 0), new(1.3f, 2.1f, 0), new(2.7f, 3.8f, 0), new(3, 6.6f, 0));
        foreach (var side in new[] { -1, 1 })
        {
            Draw(body, 2, ink, new(0.3f * side, -5, 0.3f), new(2.4f * side, 0.4f, 0.34f), new(3.4f * side, 3, 0.06f));
            var eye = body.Part("Eye", new(1.25f * side, 4.5f, -3 * Layer)).Grows(time, 0.12f, Ease.OutCubic);
            Fill(eye, 0, light, new(-0.85f * side, -0.16f, 0), new(0.1f * side, 0.12f, 0), new(0.95f * side, 0.42f, 0), new(0.5f * side, -0.12f, 0), new(-0.2f * side, -0.3f, 0));
        }

        AddHat(body, new(0, 5.4f), 2.7f, 0);
        var sword = body.Part("Sword", new(0, 0, -12 * Layer)).Comes(time - 0.25, new(-22, -14, 0), 0.25f, Ease.OutCubic);
        Draw(sword, 0, ink, new(-12, -3.6f, 1.5f), new(-2, 0.9f, 1.66f), new(7, 6.2f, 1.5f), new(12.6f, 10.6f, 0.3f));
        Draw(sword, 1, blade, new(-12, -3.6f, 1), new(-2, 0.9f, 1.16f), new(7, 6.2f, 1), new(12, 10.1f, 0.05f));
        Draw(sword, 2, ink, new(-12, -3.9f, 0.05f), new(-2, 0.6f, 0.1f), new(7, 5.9f, 0.08f), new(11, 9, 0.02f));
        return body;
    }

    // Adds a wide cone of straw whose brim has its middle at `place`.
    private void AddHat(SceneObject body, Vector2 place, float size, float turn)
    {
        var hat = body.Part("Hat", new(place, -8 * Layer), new(0, 0, turn));
        Fill(hat, 0, ink, Sized(-3.2f, -0.4f), Sized(-1.5f, 1.2f), Sized(0, 2.4f), Sized(1.5f, 1.2f), Sized(3.2f, -0.4f), Sized(1.6f, -0.1f), Sized(0, 0), Sized(-1.6f, -0.1f));
        Fill(hat, 1, light, Sized(-2.7f, -0.15f), Sized(-1.3f, 1.12f), Sized(0, 2.15f), Sized(1.3f, 1.12f), Sized(2.7f, -0.15f), Sized(1.4f, 0.13f), Sized(0, 0.22f), Sized(-1.4f, 0.13f));
        foreach (var x in new[] { -1.8f, -0.9f, 0, 0.9f, 1.8f })
            Draw(hat, 2, ink, Sized(0.06f * x, 2.05f, 0.05f), Sized(0.55f * x, 1.1f, 0.12f), Sized(x, 0.2f, 0.02f));

        Vector3 Sized(float x, float y, float width = 0) => size * new Vector3(x, y, width);
    }
}
