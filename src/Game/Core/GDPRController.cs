/*
 * Handles the three buttons of the consent popup. Yes and No both go through Answer, which passes
 * the choice on and then hides the popup. The privacy button only opens a page, so the question
 * stays open.
 */
namespace Segno.Game;

/// <summary>Asks the player whether advertisements may use personal data, and stores the answer.</summary>
public sealed partial class GDPRController : Component
{
    [Authored] public PopupMotion popupMotion { get; set; } = null!;

    [SceneCallable] public void YesButtonPressed() => Answer(agreed: true);

    [SceneCallable] public void NoButtonPressed() => Answer(agreed: false);

    /// <summary>Opens the privacy page.</summary>
    [SceneCallable] public void PPButtonPressed() => App.OpenAddress(GameUtils.PrivacyAddress);

    /// <summary>
    /// Clears IsEuropeanRegion for either answer, not only for a yes.
    /// </summary>
    private void Answer(bool agreed)
    {
        Advertisements.Instance.SetUserConsent(agreed);
        Advertisements.Instance.AEFNMUOPED();
        setGDPR();
        QVXGDPRUtils.Instance.setGDPRAgreedAdStayInformed(agreed);
        popupMotion.PlayHide();
    }

    private static void setGDPR()
    {
        if (Controller.Instance is { } controller) controller.IsEuropeanRegion = false;
    }
}
