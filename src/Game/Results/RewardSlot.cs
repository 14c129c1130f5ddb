namespace Segno.Game;

/// <summary>Loads the icons and models of rewards into slots.</summary>
internal static class RewardSlot
{
    /// <summary>Adds an empty slot for an icon. Returns the object of its loader.</summary>
    public static SceneObject Add(SceneObject parent, float scale = 1)
    {
        var slot = parent.AddNode("Loader");
        slot.Transform.LocalScale = new(scale);
        slot.Add<PrefabLoader>(loader => loader.type = PrefabLoader.LoaderType.Prefab);
        return slot;
    }

    /// <summary>Shows a reward for completing a level, with its amount.</summary>
    public static void Show(SceneObject slot, Text amount, PassReward reward)
    {
        var (path, text) = ("", "");
        RewardItemDisplay.Instance.GetItemView(reward.Kind, reward.Amount, ref path, ref text);
        amount.Content = text;
        Load(slot, RewardIcons.ModelFor(path));
    }

    /// <summary>Loads an icon, then calls `loaded`. If `iconPath` is empty, the slot stays unchanged.</summary>
    public static void Load(SceneObject slot, string iconPath, Action? loaded = null)
    {
        if (iconPath.Length == 0 || slot.Get<PrefabLoader>() is not { } loader) return;
        loader.Unload();
        loader.OriginPrefabPath = iconPath;
        loader.Load(loaded, null);
    }
}
