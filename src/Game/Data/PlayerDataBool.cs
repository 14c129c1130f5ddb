namespace Segno.Game;

/// <summary>A stored boolean that is read once and then cached.</summary>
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
