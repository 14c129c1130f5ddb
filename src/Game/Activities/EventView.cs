namespace Segno.Game;

/// <summary>A view of an event's course that melts into what lies below it.</summary>
internal static class EventView
{
    private const float Proportion = 400f / 940;

    public static Image AddEventView(this SceneObject parent, Sprite? view, float width = 940)
    {
        var window = parent.AddNode("View").RectTransform.Sized(width, width * Proportion).At(UiKit.Top, 0, -40).SceneObject;
        window.Add<Mask>(static mask => mask.LowerFade = 260);
        var image = window.AddPicture("card", width, width * Proportion);
        (image.Sprite, image.IsEnabled) = (view, view is not null);
        return image;
    }
}
