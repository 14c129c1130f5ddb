namespace Segno.Game;

/// <summary>Shows golden notes on a stair of light blocks, for the pages of the note event.</summary>
internal static class NoteStair
{
    private const int Steps = 5;

    // The distance between two steps along the x and the z axis, in units of the model. `Rise` is their difference in height.
    private const float Distance = 0.8f;
    private const float Rise = 0.36f;

    /// <param name="stage">The parent of the stair.</param>
    /// <param name="unit">The length of a unit of the model, in units of the interface.</param>
    public static void Add(SceneObject stage, float unit)
    {
        var glow = stage.AddPicture("glow", 8.6f * unit, 8.6f * unit, Style.Crown.WithAlpha(0.3f));
        glow.SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        var model = stage.AddDiorama(unit, 500);
        model.Parent!.Transform.LocalPosition += new Vector3(0, -unit, 0);
        for (var i = 0; i < Steps; i++)
        {
            // On the screen, this direction leads to the right.
            var place = new Vector3(1, 0, 1) * (i - (Steps - 1) / 2f) * Distance;
            model.AddBrick(i % 2 == 0 ? "#FFFFFF" : "#C9D4EE", place with { Y = -0.6f }, new(1.1f, 0.8f + Rise * i, 1.1f));
            if (i % 2 != 0) continue;
            var top = Diorama.OnScreen(place with { Y = 0.2f + Rise * i });
            var size = 1.53f + 0.19f * i;
            var note = ItemModel.Add(stage, Icon.Music, size * unit);
            note.SceneObject.RectTransform.AnchoredPosition = unit * (top + new Vector2(0, size / 2 - 0.88f));
        }
    }
}
