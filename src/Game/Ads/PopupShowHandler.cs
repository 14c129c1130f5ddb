namespace Segno.Game;

/// <summary>Opens a popup if there is something to show now. Returns whether something was shown.</summary>
public delegate bool PopupShowHandler(object[] args);
