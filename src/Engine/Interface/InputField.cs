/*
 * Edits a string at a caret and mirrors it in a label. A click selects the field and starts the
 * typing; from then on InterfaceInput passes keys to TakeKey, which moves the caret or assigns a
 * new Content. The Content setter limits the length, keeps the caret inside the text, updates the
 * label and raises Changed. EndSelection stops the typing, whether a key, a lost selection or
 * disabling causes it.
 */
namespace Segno.Engine;

/// <summary>A text that the player can edit. A click or Enter starts the typing; Enter, Escape or a press elsewhere ends it.</summary>
public sealed class InputField : Control, IPointerClick
{
    private const float CaretWidth = 4;
    private const float BlinkTime = 1;

    private string content = "";
    private int caret;
    private bool isTyping;
    private Image? caretImage;

    [Authored] public Text Label { get; set; } = null!;

    /// <summary>The text shown while the field is empty.</summary>
    [Authored] public Text? Placeholder { get; set; }

    /// <summary>The largest length of a new text in UTF-16 units; 0 for no limit.</summary>
    [Authored] public int MaxLength { get; set; }

    public string Content
    {
        get => content;
        set
        {
            value = MaxLength > 0 ? Shorten(value, MaxLength) : value;
            if (value == content) return;
            content = value;
            caret = Math.Min(caret, value.Length);
            Show();
            Changed.Raise(value);
        }
    }

    public Signal<string> Changed { get; set; } = new();

    /// <summary>Raised when the typing ends.</summary>
    public Signal<string> Submitted { get; set; } = new();

    // The position in front of the character before the caret. Some characters consist of two UTF-16 units.
    private int PlaceBefore => caret > 1 && char.IsLowSurrogate(content[caret - 1]) ? caret - 2 : Math.Max(caret - 1, 0);
    /// <summary>
    /// In front of a character of two units, a caret at 0 moves to 2, never between its halves.
    /// </summary>
    private int PlaceBehind => caret + 1 < content.Length && char.IsHighSurrogate(content[caret]) ? caret + 2 : Math.Min(caret + 1, content.Length);

    internal override bool TakeKey(InputEvent news)
    {
        // Unused keys go back to InterfaceInput, where Enter clicks the selected field and so
        // starts the typing.
        if (!isTyping) return false;
        switch (news)
        {
            case { Kind: InputKind.Text, Text: { } text }:
                Insert(text);
                break;
            case { Key: Key.Enter or Key.Escape }:
                EndSelection();
                break;
            case { Key: Key.Backspace } when caret > 0:
                var end = caret;
                // The caret moves before the text changes, because PlaceBefore must read the old
                // text.
                caret = PlaceBefore;
                Content = content.Remove(caret, end - caret);
                break;
            case { Key: Key.Delete } when caret < content.Length:
                Content = content.Remove(caret, PlaceBehind - caret);
                break;
            case { Key: Key.Left or Key.Right or Key.Home or Key.End }:
                caret = news.Key switch { Key.Left => PlaceBefore, Key.Right => PlaceBehind, Key.Home => 0, _ => content.Length };
                break;
        }

        // While typing, keys without an effect here are used up too, so that arrow keys do not
        // move the selection.
        return true;
    }

    internal override void EndSelection()
    {
        if (!isTyping) return;
        // Cleared before the signal, so that a handler that disables the field does not raise
        // Submitted again.
        isTyping = Input.WantsText = false;
        Submitted.Raise(content);
    }

    protected override void Awake()
    {
        Label.IsRich = false;
        // Sets the field directly, so the initial text raises no Changed and is not shortened.
        content = Label.Content;
        Show();
    }

    protected override void OnDisable() => EndSelection();

    protected override void LateUpdate()
    {
        // The caret image is made at the first typing. Later frames continue past this check even
        // without typing, to hide it.
        if (caretImage is null && !isTyping) return;
        caretImage ??= MakeCaret();
        caretImage.IsEnabled = isTyping && Clock.RealTime % BlinkTime < BlinkTime / 2;
        caretImage.Color = Label.Color;
        var (place, rectangle) = (Label.CaretArea(caret, CaretWidth), caretImage.SceneObject.RectTransform);
        rectangle.Size = place.Size;
        rectangle.SetCorner(place.Position);
    }

    void IPointerClick.PointerClick(PointerEvent e)
    {
        if (!CanReact || isTyping) return;
        // Must come before the next line: deselecting another input field ends its typing, which
        // sets Input.WantsText to false.
        InterfaceInput.Selected = SceneObject;
        isTyping = Input.WantsText = true;
        caret = content.Length;
    }

    /// <summary>
    /// Never cuts a surrogate pair in half: if the last unit that fits is the first half of a pair,
    /// it is dropped too, so a limit of 3 can leave 2 units.
    /// </summary>
    private static string Shorten(string text, int most) =>
        text.Length <= most ? text : text[..(most > 0 && char.IsHighSurrogate(text[most - 1]) ? most - 1 : most)];

    private void Insert(string text)
    {
        text = string.Concat(text.Where(character => !char.IsControl(character)));
        if (MaxLength > 0) text = Shorten(text, Math.Max(MaxLength - content.Length, 0));
        var place = caret;
        // Moves before Content is set, so that a Changed handler that shortens the text also gets
        // the caret limited to the new length.
        caret += text.Length;
        Content = content.Insert(place, text);
    }

    private void Show()
    {
        if (Label == null) return;
        Label.Content = content;
        if (Placeholder.OrNull() is { } placeholder) placeholder.IsEnabled = content.Length == 0;
    }

    /// <summary>
    /// If the caret took touches, a press on it would not count as a press on the field and would
    /// end the typing.
    /// </summary>
    private Image MakeCaret() => SceneObject.Rect("Caret", Label.SceneObject).Add<Image>(static image => image.TakesTouches = false);
}
