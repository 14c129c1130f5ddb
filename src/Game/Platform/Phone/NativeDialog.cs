namespace Segno.Game;

/// <summary>A dialog in the style of a phone. It covers the game's panels and closes when the player chooses an answer.</summary>
internal static class NativeDialog
{
    public const int OverPanels = 50;

    /// <summary>Shows a dialog. The first answer is selected at the beginning, and the back key chooses the last answer.</summary>
    public static void Show(string title, string message, params ReadOnlySpan<(string Text, Action Chosen)> answers) => Open(Make(title, message), answers);

    /// <summary>Asks the player for texts. `texts` contains their initial values.</summary>
    public static void Ask(string title, string message, string[] texts, (string Text, Action<string[]> Chosen) accept, (string Text, Action Chosen) decline)
    {
        var card = Make(title, message);
        InputField[] fields = [.. texts.Select(_ => card.Column.AddInput("", Card.Inner))];
        for (var i = 0; i < texts.Length; i++) fields[i].Label.Content = texts[i];
        Open(card, [(accept.Text, () => accept.Chosen([.. fields.Select(static field => field.Content)])), decline]);
    }

    private static Card Make(string title, string message)
    {
        var canvas = SceneObject.Rect(nameof(NativeDialog)).Add<Canvas>(static canvas => canvas.Order = OverPanels);
        canvas.SceneObject.AddBox("Shade", Style.Ink.WithAlpha(0.88f)).SceneObject.RectTransform.Stretch();
        var card = new Card(canvas, title);
        if (message.Length > 0) card.AddText(message);
        return card;
    }

    private static void Open(Card card, ReadOnlySpan<(string Text, Action Chosen)> answers)
    {
        var dialog = card.Column.Root;
        Button? button = null;
        foreach (var (text, chosen) in answers)
        {
            button = button == null ? card.AddMain(text, Choose) : card.AddQuiet(text, Choose);

            // Close the dialog first, because the answer may open another dialog.
            void Choose()
            {
                if (dialog == null) return;
                dialog.Destroy();
                chosen();
            }
        }

        button!.SceneObject.Add<BackButton>();
        World.Add(dialog);
    }
}
