using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The visitors of the fair.</summary>
internal static class ParkFolk
{
    /// <summary>Adds a visitor who is about 3 units high and faces the player.</summary>
    /// <param name="cheers">Whether the visitor raises both arms.</param>
    public static SceneObject AddGuest(this SceneObject part, Vector3 place, float size, ParkPaints paints, Material clothes, bool cheers)
    {
        var guest = part.Part("Guest", place).Scaled(size);
        guest.Solid("Sphere 12", new(0, 0.7f, 0), new(1.3f, 2.4f, 1), clothes);
        guest.Solid("Sphere 14", new(0, 2.3f, -0.1f), new(1.25f), paints.Skin);
        foreach (var side in new[] { -1, 1 })
        {
            guest.Solid("Sphere 6", new(0.24f * side, 2.35f, -0.68f), new(0.15f, 0.26f, 0.15f), paints.Ink);
            if (!cheers) continue;
            guest.Solid("Sphere 8", new(0.95f * side, 2, 0), new(0.4f, 1.9f, 0.4f), clothes, new(0, 0, -28 * side));
            guest.Solid("Sphere 8", new(1.38f * side, 2.9f, 0), new(0.46f), paints.Skin);
        }

        return guest;
    }
}
