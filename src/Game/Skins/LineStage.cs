namespace Segno.Game;

/// <summary>A large moving image of the line, in front of the focused level's sky.</summary>
internal static class LineStage
{
    private const float Corner = 60;

    // The lowest and the highest part of the level's sky behind the line. 0 is the lower edge of the screen, and 1 is the upper edge.
    private const float SkyStarts = 0.4f;
    private const float SkyEnds = 0.9f;
    private const int Steps = 24;

    /// <summary>Adds the background and the image of the line. Returns the image, which stays empty until a preview sets its texture.</summary>
    public static TextureImage Add(SceneObject parent, float width, float height)
    {
        var stage = parent.AddNode("Stage");
        var look = Palette.Current;
        stage.Add<Gradient>(sky =>
        {
            sky.Frame = UiKit.Picture("card");
            sky.Frame?.Border = new(Corner);
            sky.TakesTouches = false;
            sky.Colors = [.. Enumerable.Range(0, Steps + 1).Select(step => look.At(Maths.Lerp(SkyStarts, SkyEnds, (float)step / Steps)))];
        });
        var picture = stage.AddNode("Running");
        picture.RectTransform.Stretch();
        var image = picture.Add<TextureImage>(static running => (running.TakesTouches, running.CornerRadius) = (false, Corner));
        image.Resize(width, height);
        return image;
    }

    /// <summary>Changes the size of the stage. If the stage is not square, it shows only the middle part of the square texture.</summary>
    /// <param name="image">The image that <see cref="Add"/> returned.</param>
    /// <param name="width">In units.</param>
    /// <param name="height">In units.</param>
    public static void Resize(this TextureImage image, float width, float height)
    {
        image.SceneObject.Parent!.RectTransform.Size = new(width, height);
        var (x, y) = (Math.Min(width / height, 1), Math.Min(height / width, 1));
        image.TextureArea = new((1 - x) / 2, (1 - y) / 2, x, y);
    }
}
