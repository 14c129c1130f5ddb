namespace Segno.Game;

/// <summary>The offers below a result. `groupConfig` refers to them by these names.</summary>
public enum RotaryUIGroupEnum
{
    None = -1,
    TaskToday = 4,
}

/// <summary>Selects the offers below a result. Groups of offers take turns; groups without an available offer are skipped.</summary>
public sealed class RotaryUIGroupController : Singleton<RotaryUIGroupController>
{
    private const int MaxShown = 3;

    private readonly List<List<RotaryUIGroupEnum>> groups = [];
    private readonly List<RotaryUIGroupEnum> showList = [];
    private int groupIndex;

    /// <summary>Groups separated by ";", with their offers separated by ",".</summary>
    internal string groupConfig { get; init; } = "TaskToday;TaskToday;TaskToday;TaskToday";

    public void Initialize() =>
        groups.AddRange(groupConfig.Split(';')
            .Select(static group => group.Split(',').Select(Read).Where(static kind => kind != RotaryUIGroupEnum.None).ToList()));

    /// <summary>Returns the next offers, at most three. The next call changes the same list.</summary>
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

    // Reads the name of an offer. Numbers, which `Enum.TryParse` would also accept, are not valid.
    private static RotaryUIGroupEnum Read(string member)
    {
        var name = member.Trim();
        if (Enum.IsDefined(typeof(RotaryUIGroupEnum), name)) return Enum.Parse<RotaryUIGroupEnum>(name);
        Log.Info($"[{nameof(RotaryUIGroupController)}] No {nameof(RotaryUIGroupEnum)} is called \"{name}\".");
        return RotaryUIGroupEnum.None;
    }

    /// <summary>A slot of the row, with its type of offer.</summary>
    public sealed record RotaryUIGroupEnumObject(RotaryUIGroupEnum rotaryUIGroupEnum, SceneObject? slotObject);
}
