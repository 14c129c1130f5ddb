namespace Segno.Game;

/// <summary>A tile in a grid of choices, with an image above a caption. A chosen tile has a check mark.</summary>
public sealed class Tile : Component
{
    private const float CaptionHeight = 84;

    [Authored] public Button Button = null!;

    /// <summary>The area above the caption, for an icon or a model.</summary>
    [Authored] public SceneObject Picture = null!;
    [Authored] public Text Caption = null!;
    [Authored] public SceneObject Mark = null!;

    public bool IsChosen
    {
        get => Mark.IsActive;
        set => Mark.IsActive = value;
    }

    internal static Tile Make(SceneObject grid, string caption, Action clicked)
    {
        var size = grid.Get<GridLayout>()!.CellSize;
        var face = grid.AddSheet(caption, size.X, size.Y);
        return face.SceneObject.Add<Tile>(tile =>
        {
            tile.Button = face.MakeButton(clicked);
            tile.Picture = face.SceneObject.AddNode("Picture");
            tile.Picture.RectTransform.Stretch(bottom: CaptionHeight);
            tile.Caption = face.SceneObject.AddLabel(caption, Style.Small, bold: true).Within(size.X - 40).At(UiKit.Bottom, 0, 28);
            var mark = face.SceneObject.AddPill("Mark", 60, 60, Style.Accent).AtCorner(16);
            mark.SceneObject.AddIcon(Icon.Check, 34, Style.Ink);
            tile.Mark = mark.SceneObject;
            tile.IsChosen = false;
        });
    }
}
