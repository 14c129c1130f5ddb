/*
 * Keeps the player's choice about personal data and sets it up once. `Initialize` creates the
 * singleton, whose `Created` runs `Init`; there, a first start stores the consent as given, while
 * later starts keep the stored choice.
 */
namespace Segno.Game;

/// <summary>Stores whether the player allows the use of personal data.</summary>
public sealed class QVXGDPRUtils : Singleton<QVXGDPRUtils>
{
    private const string StayInformedKey = "GDPRStayInformed";

    public static void Initialize()
    {
        if (Exists) return;
        Log.Info("Initialize QVXGDPRUtils");
        _ = Instance;
    }

    public bool checkIsGDPREnforcedCountry() => GdprRegionCheck.IsInEeaOrUnknown;

    public bool checkIfGDPRAgreedPolicyUpdates() => Advertisements.Instance.UserConsentWasSet();

    /// <summary>
    /// A missing entry reads as -1 and so counts as no, like a stored refusal.
    /// </summary>
    public bool checkIfGDPRAgreedAdStayInformed() => Preferences.GetInt(StayInformedKey, -1) > 0;

    public void setGDPRAgreedAdStayInformed(bool agreed) => Preferences.SetInt(StayInformedKey, agreed ? 1 : -1);

    public void setGDPRApplicable() { }

    protected override void Created() => Init();

    private void Init()
    {
        var ads = Advertisements.Instance;
        // Read this before `SetUserConsent`, which would make a first start look like a later one.
        var isNew = !ads.UserConsentWasSet();
        if (isNew) ads.SetUserConsent(true);
        ads.AEFNMUOPED();
        if (!isNew) return;
        PMNativeUtils.ConsentChange(false);
        setGDPRAgreedAdStayInformed(true);
    }
}
