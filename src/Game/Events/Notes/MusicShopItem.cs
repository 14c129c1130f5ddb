namespace Segno.Game;

/// <summary>An offer of the note shop. The price is in notes or, if the offer consists of notes, in coins.</summary>
public sealed record MusicShopItem(int Id, int Location, int Type, int Number, int Price)
{
    // Some values of `Type`.
    internal const int FreePlay = 3;
    internal const int Skin = 4;
    internal const int Notes = 8;

    internal bool IsForCoins => Type == Notes;
}
