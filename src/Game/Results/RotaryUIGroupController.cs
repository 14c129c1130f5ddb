namespace Segno.Game;

/// <summary>The kinds of offers on the result screen. `groupConfig` contains these names.</summary>
public enum RotaryUIGroupEnum
{
    None = -1,
    TaskToday = 4,
}

/// <summary>Selects the offers on the result screen. Each selection takes the next group that has an available offer.</summary>
public sealed class RotaryUIGroupController : Singleton<RotaryUIGroupController>
{
    private const int MaxShown = 3;

    private readonly List<List<RotaryUIGroupEnum>> groups = [];
    private readonly List<RotaryUIGroupEnum> showList = [];
    private int groupIndex;

    /// <summary>The groups of offers. Groups are separated by ";", and the offers of a group by ",".</summary>
    internal string groupConfig { get; init; } = "TaskToday;TaskToday;TaskToday;TaskToday";

    public void Initialize() =>
        groups.AddRange(groupConfig.Split(';')
            .Select(static group => group.Split(',').Select(Read).Where(static kind => kind != RotaryUIGroupEnum.None).ToList()));

    /// <summary>Returns the offers of the next group, at most three. The next call changes the returned list.</summary>
    public List<RotaryUIGroupEnum> GetNextGroup()
    {
        showList.Clear();
        for (var tries = 0; tries < groups.Count && showList.Count == 0; tries++)
        {
            showList.AddRange(groups[groupIndex].Where(CanShowItem).Take(MaxShown));
            groupIndex = (groupIndex + 1) % groups.Count;
        }

        return showList;
    }

    public bool CanShowItem(RotaryUIGroupEnum kind) => kind == RotaryUIGroupEnum.TaskToday;

    // Returns the offer with the name `member`, or `None` if there is no such offer.
    private static RotaryUIGroupEnum Read(string member)
    {
        var name = member.Trim();
        if (Enum.IsDefined(typeof(RotaryUIGroupEnum), name)) return Enum.Parse<RotaryUIGroupEnum>(name);
        Log.Info($"[{nameof(RotaryUIGroupController)}] No {nameof(RotaryUIGroupEnum)} is called \"{name}\".");
        return RotaryUIGroupEnum.None;
    }

    /// <summary>A slot on the result screen, and the kind of offer that the slot shows.</summary>
    public sealed record RotaryUIGroupEnumObject(RotaryUIGroupEnum rotaryUIGroupEnum, SceneObject? slotObject);
}
