namespace Segno.Game;

/// <summary>Lists the messages of the developers. Marks them as read when the player opens the list again.</summary>
public sealed class MessagePanel : Component
{
    private int newMessageId;

    /// <summary>The inactive template of a row.</summary>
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
        if (row.Child(name).OrNull()?.Get<Text>() is { } label) label.Content = text;
    }
}
