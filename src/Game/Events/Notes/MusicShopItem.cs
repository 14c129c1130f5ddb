namespace Segno.Game;

/// <summary>An offer of the shop for notes; its price is in notes, that of notes in coins.</summary>
public sealed record MusicShopItem(int Id, int Location, int Type, int Number, int Price)
{
    // Types that are more than an amount of something.
    internal const int FreePlay = 3;
    internal const int Skin = 4;
    internal const int Notes = 8;

    internal bool IsForCoins => Type == Notes;
}
