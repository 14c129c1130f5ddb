/*
 * Copies the stock held by InstantRevivalController into a text, formatted with the group
 * separators of the current culture.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>Shows the number of shields.</summary>
public sealed class InstantRevivalCounter : Component
{
    [Authored] public Text instantRevivalCounter = null!;

    protected override void Start()
    {
        Listen(InstantRevivalController.Instance.OnInstantRevivalValueChangedEvent, ShowCount);
        // The signal only reports later changes, so the present count is written once here.
        ShowCount(InstantRevivalController.Instance.InstantRevivalCount);
    }

    private void ShowCount(int value) => instantRevivalCounter.Content = value.ToString("N0", CultureInfo.CurrentCulture);
}
