/*
 * Composes the thumbnail from a round base with a slightly wider golden disc under it, a scaled
 * grand piano and a red way.
 */
using static Segno.Game.LevelThumb;

namespace Segno.Game;

/// <summary>A concert grand by night.</summary>
internal static class PianoThumb
{
    private const float Size = 0.29f;

    [Template("LevelThumbs/Piano")]
    private static SceneObject Make() => LevelThumb.Make("Piano", static thumb =>
    {
        thumb.Add("Cylinder 48", "#27345F", new(0, -0.3f, 0), new(6, 0.6f, 6));
        thumb.Add("Cylinder 48", "#D9A54E", new(0, -0.66f, 0), new(6.1f, 0.14f, 6.1f));
        var piano = GrandPiano.Build(Paint("#141B3C"), Paint("#D9A54E"), Paint("#F8E0A8"), Paint("#C8D0E8"), Paint("#0C1128"));
        piano.SetParent(thumb.Model, keepWorldPose: false);
        // Scale, position and angles are set after the parent, so they count within the
        // thumbnail's model.
        piano.Transform.LocalScale = new(Size);
        (piano.Transform.LocalPosition, piano.Transform.LocalEulerAngles) = (new(-2, 0, 0.9f), new(0, 90, 0));
        // Four points give two right-angled corners: along x to 0.1, along z from -2.1 to -0.7,
        // then along x to 2.6.
        thumb.AddWay("#D8434F", new(-1.4f, 0, -2.1f), new(0.1f, 0, -2.1f), new(0.1f, 0, -0.7f), new(2.6f, 0, -0.7f));
    });
}
