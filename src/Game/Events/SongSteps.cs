namespace Segno.Game;

/// <summary>Songs that are played one after the other, joined by a line: those done, the one whose turn it is, and those still closed.</summary>
internal sealed class SongSteps
{
    private const float RowHeight = 112;
    private const float Gap = 16;
    private const float DiscSize = 76;
    private const float TextStart = 124;
    private const float Inset = 20;

    private readonly Step[] steps;

    // The line of a song leads up: to the next one, or from the one before.
    private readonly int reach;

    /// <summary>One below the other; as the floors of a house if they go up.</summary>
    public SongSteps(SceneObject parent, int count, bool goesUp = false)
    {
        var column = parent.AddColumn(Gap).SceneObject;
        steps = new Step[count];
        for (var place = 0; place < count; place++) steps[goesUp ? count - 1 - place : place] = Make(column, place > 0);
        reach = goesUp ? 1 : 0;
    }

    public Image this[int index] => steps[index].Row;

    /// <summary>Room at the end of a row.</summary>
    public SceneObject AddEnd(int index, float room)
    {
        steps[index].Title.Within(Card.Inner - TextStart - Inset - room);
        return steps[index].Row.SceneObject.AddRow().AtEnd(Inset).SceneObject;
    }

    /// <summary>A quiet line below the title.</summary>
    public SceneObject AddDetail(int index)
    {
        steps[index].Title.AtStart(TextStart, 22);
        return steps[index].Row.SceneObject.AddRow(12).AtStart(TextStart, -28).SceneObject;
    }

    /// <summary>So many songs are done.</summary>
    public void Show(int done, Func<int, LevelInAppName> song)
    {
        for (var i = 0; i < steps.Length; i++)
        {
            var (row, disc, icon, line, title) = steps[i];
            var isNext = i == done;
            title.Content = LevelsController.INSTANCE.Level(song(i)).OrNone()?.Title ?? "";
            title.Color = i > done ? Style.QuietText : Style.Text;
            row.Color = isNext ? Style.Accent.WithAlpha(0.26f) : Style.Surface;
            disc.Color = isNext ? Style.Accent : Style.Surface;
            disc.SceneObject.Get<Breathing>()!.IsEnabled = isNext;
            icon.Sprite = UiKit.Picture(i < done ? "check" : isNext ? "play" : "lock");
            icon.Color = isNext ? Style.Ink : i < done ? Style.Accent : Style.QuietText;
            line.Color = i + reach <= done ? Style.Accent.WithAlpha(0.6f) : Style.Surface;
        }
    }

    private static Step Make(SceneObject column, bool hasRowAbove)
    {
        var row = column.AddPill("Step", Card.Inner, RowHeight).SceneObject;
        var disc = row.AddPill("Disc", DiscSize, DiscSize).AtStart(Inset);
        disc.SceneObject.Add<Breathing>(static swell => swell.Growth = 0.1f);
        var length = RowHeight + Gap - DiscSize;
        var line = row.AddBox("Line", Style.Surface).Sized(6, length).AtStart(Inset + DiscSize / 2 - 3, (DiscSize + length) / 2);
        line.TakesTouches = false;
        line.SceneObject.IsActive = hasRowAbove;
        return new(row.Get<Image>()!, disc, disc.SceneObject.AddIcon(Icon.Lock, 44), line,
            row.AddLabel("", bold: true).Within(Card.Inner - TextStart - 2 * Inset).AtStart(TextStart));
    }

    private readonly record struct Step(Image Row, Image Disc, Image Icon, Image Line, Text Title);
}
