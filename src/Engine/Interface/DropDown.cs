/*
 * Keeps an index into a list of strings and lets the player change it in a pop-up list. A click
 * builds the pop-up anew and moves it to the canvas; a click on an entry or beside the list
 * destroys it. A chosen entry goes through Value like a change from other code, so the index is
 * limited, the label updated and the signal raised in one place.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>A control that opens a list, from which the player chooses one option.</summary>
public sealed class DropDown : Control, IPointerClick
{
    private static readonly Color ListColor = new(0.12f, 0.12f, 0.15f, 0.97f);

    private int current;
    private SceneObject? list;

    [Authored] public List<string> Options { get; set; } = [];
    [Authored] public Text Label { get; set; } = null!;

    /// <summary>The index of the chosen option. A change raises <see cref="ValueChanged"/> at once.</summary>
    public int Value
    {
        get => current;
        set
        {
            // Without options the index becomes 0, and Show leaves the label as it is.
            value = Math.Clamp(value, 0, Math.Max(Options.Count - 1, 0));
            var isNew = value != current;
            current = value;
            Show();
            if (isNew) ValueChanged.Raise(value);
        }
    }

    public Signal<int> ValueChanged { get; set; } = new();

    protected override void Awake() => Show();

    /// <summary>
    /// The open list is a child of the canvas, not of this object, so it must be closed explicitly.
    /// </summary>
    protected override void OnDisable() => Close();

    void IPointerClick.PointerClick(PointerEvent e)
    {
        if (CanReact && list == null) Open();
    }

    private void Show()
    {
        if (Label != null && current < Options.Count) Label.Content = Options[current];
    }

    private void Close()
    {
        list.OrNull()?.Destroy();
        list = null;
    }

    // Opens the list in front of everything else on the canvas. A click beside the list closes it.
    private void Open()
    {
        var canvas = SceneObject.FindAbove<Canvas>();
        if (canvas is null) return;
        list = SceneObject.Rect("Options");
        list.RectTransform.Stretch();
        // The hit test ignores colours, so this invisible image still takes the clicks beside the
        // list.
        list.Add<Image>().Color = Color.Clear;
        list.Add<Button>().Clicked += Close;

        var own = SceneObject.RectTransform;
        var column = SceneObject.Rect("List", list);
        column.Add<Image>().Color = ListColor;
        column.Add<ColumnLayout>().FitsContent = true;
        for (var i = 0; i < Options.Count; i++) AddOption(column, i, own.Size);

        list.SetParent(canvas.SceneObject, keepWorldPose: false);
        var corner = canvas.Transform.ToLocal(own.ToWorld(new(own.Rect.Position, 0)));
        // The list hangs by its upper left corner from the control's lower edge, but moves up if
        // it would not fit. With a corner at -400, a height of 300 and a canvas area that begins
        // at -540, its top goes to -240.
        column.RectTransform.Pivot = new(0, 1);
        column.RectTransform.LocalPosition = new(corner.X, Math.Max(corner.Y, column.Get<ColumnLayout>()!.PreferredSize.Y + Canvas.Area.Y), 0);
    }

    private void AddOption(SceneObject column, int number, Vector2 size)
    {
        var option = SceneObject.Rect("Option", column);
        option.RectTransform.Size = size;
        option.Add<Text>(text =>
        {
            text.Content = Options[number];
            text.Font = Label.Font;
            text.FontSize = Label.FontSize;
            text.Color = Color.White;
            text.IsBold = number == current;
            text.IsRich = text.Wraps = false;
        });
        option.Add<Button>().Clicked += () =>
        {
            // Closes first, so that handlers of ValueChanged find the list already gone.
            Close();
            Value = number;
        };
    }
}
