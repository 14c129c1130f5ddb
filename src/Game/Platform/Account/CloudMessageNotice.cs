namespace Segno.Game;

/// <summary>Knows at the start whether the makers have written something that the player has not seen.</summary>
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

    /// <summary>Messages are separated by ";", their number, heading and text by ",". What is missing is empty.</summary>
    internal static IReadOnlyList<(int Id, string Title, string Text)> ReadMessages() =>
    [
        .. QVXSDKBindings.getCloudStringValue(CloudStringKey.messageSession, CloudStringKey.messageInfoNormal, "")
            .Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(static entry => entry.Split(','))
            .Select(static parts =>
                (TextList.Numbers<int>(parts[0]).FirstOrDefault() ?? 0, parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "")),
    ];

    /// <summary>The last of the list that the player has not seen; 0 when he has seen all.</summary>
    internal static int NewestOf(IReadOnlyList<(int Id, string Title, string Text)> messages)
    {
        var seen = PlayerDataStore.Instance.GetInt(SeenKey, 0);
        return messages.LastOrDefault(message => message.Id > seen).Id;
    }

    internal static void MarkSeen(int id) => PlayerDataStore.Instance.SetInt(SeenKey, id);
}
