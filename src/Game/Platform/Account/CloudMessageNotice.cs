namespace Segno.Game;

/// <summary>Checks at the start whether the developers have sent a message that the player has not read.</summary>
public sealed class CloudMessageNotice : Singleton<CloudMessageNotice>
{
    private const string SeenKey = "MessageID";

    private int newMessageId;

    public bool HasNewMessage { get; private set; }

    public void Initialize()
    {
        newMessageId = NewestOf(ReadMessages());
        HasNewMessage = newMessageId != 0;
    }

    /// <summary>Returns the developers' messages. The setting contains them in the form "number,title,text;number,title,text".</summary>
    internal static IReadOnlyList<(int Id, string Title, string Text)> ReadMessages() =>
    [
        .. QVXSDKBindings.getCloudStringValue(CloudStringKey.messageSession, CloudStringKey.messageInfoNormal, "")
            .Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(static entry => entry.Split(','))
            .Select(static parts =>
                (TextList.Numbers<int>(parts[0]).FirstOrDefault() ?? 0, parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "")),
    ];

    /// <summary>Returns the number of the last unread message of the list; 0 if all are read.</summary>
    internal static int NewestOf(IReadOnlyList<(int Id, string Title, string Text)> messages)
    {
        var seen = PlayerDataStore.Instance.GetInt(SeenKey, 0);
        return messages.LastOrDefault(message => message.Id > seen).Id;
    }

    internal static void MarkSeen(int id) => PlayerDataStore.Instance.SetInt(SeenKey, id);
}
