namespace Segno.Game;

/// <summary>Offers of a slot under the result; the names stand in the list of groups.</summary>
public enum RotaryUIGroupEnum
{
    None = -1,
    TaskToday = 4,
}

/// <summary>Decides which offers stand under a result: groups of them take turns, and those with nothing to show are passed over.</summary>
public sealed class RotaryUIGroupController : Singleton<RotaryUIGroupController>
{
    private const int MostShown = 3;

    private readonly List<List<RotaryUIGroupEnum>> groups = [];
    private readonly List<RotaryUIGroupEnum> showList = [];
    private int groupIndex;

    /// <summary>Groups between ";", their members between ",".</summary>
    internal string groupConfig { get; init; } = "TaskToday;TaskToday;TaskToday;TaskToday";

    public void Initialize() =>
        groups.AddRange(groupConfig.Split(';')
            .Select(static group => group.Split(',').Select(Read).Where(static kind => kind != RotaryUIGroupEnum.None).ToList()));

    /// <summary>The offers of the next showing, at most three. The list is filled anew by the next call.</summary>
    public List<RotaryUIGroupEnum> GetNextGroup()
    {
        showList.Clear();
        for (var tries = 0; tries < groups.Count && showList.Count == 0; tries++)
        {
            showList.AddRange(groups[groupIndex].Where(CanShowItem).Take(MostShown));
            groupIndex = (groupIndex + 1) % groups.Count;
        }

        return showList;
    }

    public bool CanShowItem(RotaryUIGroupEnum kind) => kind == RotaryUIGroupEnum.TaskToday;

    // Numbers are no names.
    private static RotaryUIGroupEnum Read(string member)
    {
        var name = member.Trim();
        if (Enum.IsDefined(typeof(RotaryUIGroupEnum), name)) return Enum.Parse<RotaryUIGroupEnum>(name);
        Log.Info($"[{nameof(RotaryUIGroupController)}] No {nameof(RotaryUIGroupEnum)} is called \"{name}\".");
        return RotaryUIGroupEnum.None;
    }

    /// <summary>A slot of the strip.</summary>
    public sealed record RotaryUIGroupEnumObject(RotaryUIGroupEnum rotaryUIGroupEnum, SceneObject? slotObject);
}
