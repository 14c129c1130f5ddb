namespace Segno.Game;

/// <summary>Lists what the makers have written. It counts as seen when the player comes back to it.</summary>
public sealed class MessagePanel : Component
{
    private int newMessageId;

    /// <summary>The model of a row, switched off.</summary>
    [Authored] public SceneObject originItemTrans = null!;
    [Authored] public SceneObject ItemContains = null!;

    [SceneCallable] public void onClickCloseBtnCallBack() => SceneObject.IsActive = false;

    protected override void OnEnable()
    {
        if (newMessageId == 0) return;
        CloudMessageNotice.MarkSeen(newMessageId);
        newMessageId = 0;
    }

    protected override void Start()
    {
        var messages = CloudMessageNotice.ReadMessages();
        newMessageId = CloudMessageNotice.NewestOf(messages);
        foreach (var (_, title, text) in messages)
        {
            var row = originItemTrans.Clone(ItemContains);
            Fill(row, "messageItemText", title);
            Fill(row, "messageItemContent", text);
            row.IsActive = true;
        }
    }

    private static void Fill(SceneObject row, string name, string text)
    {
        if (row.Child(name).OrNone()?.Get<Text>() is { } label) label.Content = text;
    }
}
