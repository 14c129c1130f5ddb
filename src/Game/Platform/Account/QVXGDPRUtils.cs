namespace Segno.Game;

/// <summary>Remembers whether the player allows data about him to be used, and starts the ads accordingly. Ads here send nothing out.</summary>
public sealed class QVXGDPRUtils : Singleton<QVXGDPRUtils>
{
    private const string StayInformedKey = "GDPRStayInformed";

    public static void Initialize()
    {
        if (Exists) return;
        Log.Info("Initialize QVXGDPRUtils");
        _ = Instance;
    }

    /// <summary>Whether Europe's rules on personal data hold for the player.</summary>
    public bool checkIsGDPREnforcedCountry() => GdprRegionCheck.IsInEeaOrUnknown;

    public bool checkIfGDPRAgreedPolicyUpdates() => Advertisements.Instance.UserConsentWasSet();

    public bool checkIfGDPRAgreedAdStayInformed() => Preferences.GetInt(StayInformedKey, -1) > 0;

    public void setGDPRAgreedAdStayInformed(bool agreed) => Preferences.SetInt(StayInformedKey, agreed ? 1 : -1);

    public void setGDPRApplicable() { }

    protected override void Created() => Init();

    private void Init()
    {
        var ads = Advertisements.Instance;
        var isNew = !ads.UserConsentWasSet();
        if (isNew) ads.SetUserConsent(true);
        ads.AEFNMUOPED();
        if (!isNew) return;
        PMNativeUtils.ConsentChange(false);
        setGDPRAgreedAdStayInformed(true);
    }
}
