namespace Segno.Game;

/// <summary>A stored boolean. The value is cached after the first access.</summary>
public sealed class PlayerDataBool(string id, bool isUsePrefs = false)
{
    private bool? known;

    public bool Value
    {
        get => known ??= PlayerDataStore.Instance.GetBool(id, false, isUsePrefs);
        set
        {
            known = value;
            PlayerDataStore.Instance.SetBool(id, value, isUsePrefs);
        }
    }
}
