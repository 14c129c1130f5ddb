namespace Segno.Game;

/// <summary>Loads pictures of rewards into their places.</summary>
internal static class RewardSlot
{
    /// <summary>A place for a picture; the answer is its loader's object.</summary>
    public static SceneObject Add(SceneObject parent, float scale = 1)
    {
        var slot = parent.AddNode("Loader");
        slot.Transform.LocalScale = new(scale);
        slot.Add<PrefabLoader>(loader => loader.type = PrefabLoader.LoaderType.Prefab);
        return slot;
    }

    /// <summary>Shows a reward for completing a level with its amount.</summary>
    public static void Show(SceneObject slot, Text amount, PassReward reward)
    {
        var (path, text) = ("", "");
        RewardItemDisplay.Instance.GetItemView(reward.Kind, reward.Amount, ref path, ref text);
        amount.Content = text;
        Load(slot, path);
    }

    /// <summary>A kind without a picture leaves the place empty.</summary>
    public static void Load(SceneObject slot, string iconPath)
    {
        if (iconPath.Length == 0 || slot.Get<PrefabLoader>() is not { } loader) return;
        loader.Unload();
        loader.OriginPrefabPath = iconPath;
        loader.Load();
    }
}
