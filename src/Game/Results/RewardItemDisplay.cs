using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>Knows of each kind of reward how it looks and where it is credited.</summary>
public sealed class RewardItemDisplay : Singleton<RewardItemDisplay>
{
    /// <summary>Path of the icon's template and the text beside it; a kind without a look leaves both as they are.</summary>
    public void GetItemView(ItemName kind, int amount, ref string iconPath, ref string text)
    {
        var (path, key, unit) = kind switch
        {
            ItemName.Coin => ("LuckyBoxPrefabs/Coins", "Gems", ""),
            ItemName.Heart => ("LuckyBoxPrefabs/HeartCubes", "Heart", ""),
            ItemName.Cube => ("LuckyBoxPrefabs/Cubes", "Cubes", ""),
            ItemName.InfiniteHeart => ("LuckyBoxPrefabs/InfiniteHeart", "Infinite Hearts", " min"),
            ItemName.InfiniteCube => ("LuckyBoxPrefabs/InfiniteCubes", "INFINITE CUBES", " min"),
            ItemName.Music => ("Prefab/Musicial/MusicNote", "Notes", ""),
            _ => default,
        };
        if (path is null) return;
        (iconPath, text) = (path, $"{Translator.GetString(key)} X{amount}{unit}");
    }

    /// <summary>The same for the special items of the next runs.</summary>
    public void GetSpecialItemView(ItemName kind, int amount, ref string iconPath, ref string text)
    {
        if (kind is not (ItemName.SPECube or ItemName.SPEInfiCube or ItemName.SPEHeart or ItemName.SPEAd)) return;
        (iconPath, text) = ($"Prefab/Level/{kind}", $"X{amount}" + (kind is ItemName.SPEInfiCube or ItemName.SPEAd ? "min" : ""));
    }

    public void GrantReward(ItemName kind, int amount)
    {
        switch (kind)
        {
            case ItemName.Coin:
                CoinsController.Instance.IncreaseCoins(amount, ProduceSources.None, true);
                break;
            case ItemName.Heart:
                HeartsController.Instance.AddHearts(amount);
                break;
            case ItemName.Cube:
                EnergyController.Instance?.AddEnergy(amount);
                break;
            case ItemName.InfiniteHeart:
                HeartsController.Instance.AddInfiniteMinutes(amount);
                break;
            case ItemName.InfiniteCube:
                EnergyController.Instance?.AddInfiniteMinutes(amount);
                break;
            case ItemName.Music:
                MusicNoteActivityManager.Instance.AddNotes(amount);
                break;
        }
    }
}
