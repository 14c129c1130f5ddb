namespace Segno.Game;

/// <summary>Opens a popup if it has something to show now. Returns whether it did.</summary>
public delegate bool PopupShowHandler(object[] args);
