/*
 * Builds a masked window of fixed proportions and puts the event's picture inside it, so that the
 * mask's fade covers the picture.
 */
namespace Segno.Game;

/// <summary>An image of an event's course that fades out at its lower edge.</summary>
internal static class EventView
{
    private const float Proportion = 400f / 940;
    private const float FadeShare = 0.28f;

    public static Image AddEventView(this SceneObject parent, Sprite? view, float width = 940, float top = 40)
    {
        var window = parent.AddNode("View").RectTransform.Sized(width, width * Proportion).At(UiKit.Top, 0, -top).SceneObject;
        // Scales with the width: at 464, about 130 of the 197 units of height fade.
        window.Add<Mask>(mask => mask.LowerFade = width * FadeShare);
        var image = window.AddPicture("card", width, width * Proportion);
        (image.Sprite, image.IsEnabled) = (view, view is not null);
        return image;
    }
}
