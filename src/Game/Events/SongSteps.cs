namespace Segno.Game;

/// <summary>
/// A list of songs that are played in order, connected by a line. Shows which songs are completed, which one is next and which are locked.
/// </summary>
internal sealed class SongSteps
{
    // The rows are as wide as the buttons of the card.
    private const float Width = Card.Inner - 20;
    private const float RowHeight = 128;
    private const float Gap = 12;
    private const float DiscSize = 56;
    private const float TextStart = 240;
    private const float Inset = 28;
    private const float TextWidth = Width - TextStart - 2 * Inset;
    private const float TextHeight = 112;
    private const float DiscInset = 8;

    // The width of the frame around the next song.
    private const float Frame = 5;

    // The maximum size of a model, which leaves a gap to the models above and below.
    private const float ModelWidth = 146;
    private const float ModelHeight = 114;
    private const float ModelPlace = 150;

    private readonly Step[] steps;
    private readonly SceneObject[] stages;
    private readonly (LevelBase Level, bool IsAhead, SceneObject Model)?[] models;

    // The line above song `i` lights up when at least `i + reach` songs are completed. `reach` is 1 if the first song is at the bottom, otherwise 0.
    private readonly int reach;

    /// <summary>Creates the rows. With `goesUp`, the first song is at the bottom.</summary>
    public SongSteps(SceneObject parent, int count, bool goesUp = false)
    {
        Column = parent.AddColumn(Gap).SceneObject;
        steps = new Step[count];
        for (var place = 0; place < count; place++) steps[goesUp ? count - 1 - place : place] = Make(Column, place > 0);
        reach = goesUp ? 1 : 0;
        models = new (LevelBase, bool, SceneObject)?[count];
        stages = [.. steps.Select(static step =>
        {
            var stage = step.Row.SceneObject.AddNode("Model");
            stage.RectTransform.Size = new(ModelWidth, ModelHeight);
            stage.RectTransform.AtStart(ModelPlace - ModelWidth / 2);
            // Draw the model in front of the row, but behind the disc that shows the state of the song.
            stage.SiblingIndex = 1;
            return stage;
        })];
    }

    /// <summary>The parent object of the rows.</summary>
    public SceneObject Column { get; }

    public Image this[int index] => steps[index].Row;

    /// <summary>Reserves space at the end of a row and returns the object for its content. `room` is in interface units.</summary>
    public SceneObject AddEnd(int index, float room)
    {
        steps[index].Title.Sized(TextWidth - room, TextHeight).AtStart(TextStart);
        return steps[index].Row.SceneObject.AddRow().AtEnd(Inset).SceneObject;
    }

    /// <summary>Adds a second line below the title, and returns the object for its content.</summary>
    public SceneObject AddDetail(int index)
    {
        steps[index].Title.Sized(TextWidth, TextHeight / 2).AtStart(TextStart, 24);
        return steps[index].Row.SceneObject.AddRow(12).AtStart(TextStart, -28).SceneObject;
    }

    /// <summary>Updates all rows; `done` is the number of completed songs.</summary>
    public void Show(int done, Func<int, LevelInAppName> song)
    {
        for (var i = 0; i < steps.Length; i++)
        {
            var (row, face, disc, icon, line, title) = steps[i];
            var isNext = i == done;
            var level = LevelsController.INSTANCE.Level(song(i)).OrNull();
            title.Content = level.OrNull()?.Title ?? "";
            // A song that the game does not have gets no row.
            row.SceneObject.IsActive = level != null;
            ShowModel(i, level, isAhead: i > done);
            title.Color = i > done ? Style.QuietText : Style.Text;
            row.Color = isNext ? Style.Accent : Color.White.WithAlpha(0.05f);
            face.SceneObject.IsActive = isNext;
            face.Color = Color.Lerp(Style.Surface, Color.White, 0.08f);
            disc.Color = isNext ? Style.Accent : Style.Surface;
            disc.SceneObject.Get<Breathing>()!.IsEnabled = isNext;
            icon.Sprite = UiKit.Picture(i < done ? "check" : isNext ? "play" : "lock");
            icon.Color = isNext ? Style.Ink : i < done ? Style.Accent : Style.QuietText;
            line.Color = i + reach <= done ? Style.Accent.WithAlpha(0.6f) : Style.Surface;
        }
    }

    // Shows the model of a song, without colours if other songs must be completed first.
    private void ShowModel(int index, LevelBase? level, bool isAhead)
    {
        if (models[index] is { } shown && shown.Level == level && shown.IsAhead == isAhead) return;
        models[index]?.Model.OrNull()?.Destroy();
        models[index] = null;
        if (level == null || stages[index].ShowModel(level, "LuckyBoxPrefabs/Levels").OrNull() is not { } model) return;
        if (isAhead) model.Drain();
        models[index] = (level, isAhead, model);
        Fit(model, stages[index]);
    }

    // Makes a model as large as its place allows, and centres it there.
    private static void Fit(SceneObject model, SceneObject stage)
    {
        Vector3[] points = [.. model.FindAll<MeshRenderer>().SelectMany(part =>
            part.Mesh?.Vertices.Select(point => stage.Transform.ToLocal(part.Transform.ToWorld(point))) ?? [])];
        if (points.Length == 0) return;
        var (low, high) = (points.Aggregate(Vector3.Min), points.Aggregate(Vector3.Max));
        var scale = Math.Min(ModelWidth / (high.X - low.X), ModelHeight / (high.Y - low.Y));
        var place = model.RectTransform;
        var middle = (low + high) / 2 - place.LocalPosition;
        model.Transform.LocalScale *= scale;
        place.AnchoredPosition = -scale * new Vector2(middle.X, middle.Y);
    }

    private static Step Make(SceneObject column, bool hasRowAbove)
    {
        var row = column.AddPill("Step", Width, RowHeight).SceneObject;
        var face = row.AddPill("Face", Width - 2 * Frame, RowHeight - 2 * Frame);
        face.TakesTouches = false;
        var disc = row.AddPill("Disc", DiscSize, DiscSize).AtStart(DiscInset);
        disc.SceneObject.Add<Breathing>(static swell => swell.Growth = 0.1f);
        var length = RowHeight + Gap - DiscSize;
        var line = row.AddBox("Line", Style.Surface).Sized(6, length).AtStart(DiscInset + DiscSize / 2 - 3, (DiscSize + length) / 2);
        line.TakesTouches = false;
        line.SceneObject.IsActive = hasRowAbove;
        return new(row.Get<Image>()!, face, disc, disc.SceneObject.AddIcon(Icon.Lock, 32), line,
            row.AddLabel("", bold: true).Sized(TextWidth, TextHeight).AtStart(TextStart));
    }

    private readonly record struct Step(Image Row, Image Face, Image Disc, Image Icon, Image Line, Text Title);
}
