namespace Segno.Game;

/// <summary>Describes rewards by an icon and a text, and credits the rewards for completing a level.</summary>
public sealed class RewardItemDisplay : Singleton<RewardItemDisplay>
{
    /// <summary>Returns the path of the reward's icon and the text beside it. For types that are not supported, both stay unchanged.</summary>
    public void GetItemView(ItemName kind, int amount, ref string iconPath, ref string text)
    {
        var (key, unit) = kind switch
        {
            ItemName.Coin => ("Gems", ""),
            ItemName.Heart => ("Heart", ""),
            ItemName.Cube => ("Cubes", ""),
            ItemName.InfiniteHeart => ("Infinite Hearts", MinutesOf(amount)),
            ItemName.InfiniteCube => ("INFINITE CUBES", MinutesOf(amount)),
            ItemName.Music => ("Notes", ""),
            _ => default,
        };
        if (key is null) return;
        iconPath = kind == ItemName.Music ? "Prefab/Musicial/MusicNote" : Rewards.PictureOf(Rewards.KindOf(kind));
        text = $"{Translator.GetString(key)} X{amount}{unit}";
    }

    /// <summary>
    /// Returns the path of the icon and the text for a special item, such as hearts for the next runs. For types that are not supported, both stay unchanged.
    /// </summary>
    public void GetSpecialItemView(ItemName kind, int amount, ref string iconPath, ref string text)
    {
        if (kind is not (ItemName.SPECube or ItemName.SPEInfiCube or ItemName.SPEHeart or ItemName.SPEAd)) return;
        (iconPath, text) = ($"Prefab/Level/{kind}", $"X{amount}" + (kind is ItemName.SPEInfiCube or ItemName.SPEAd ? MinutesOf(amount).Trim() : ""));
    }

    /// <summary>Credits a reward for completing a level.</summary>
    public void GrantReward(ItemName kind, int amount)
    {
        if (kind is ItemName.Coin or ItemName.Heart or ItemName.Cube or ItemName.InfiniteHeart or ItemName.InfiniteCube or ItemName.Music)
            Rewards.Give(kind, amount);
    }

    private static string MinutesOf(int amount) => Translator.GetCounted("minutes ", amount);
}
