namespace Segno.Game;

/// <summary>Opens a popup if it has something to show now, and tells whether it did.</summary>
public delegate bool PopupShowHandler(object[] args);
