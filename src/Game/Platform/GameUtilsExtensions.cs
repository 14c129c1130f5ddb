namespace Segno.Game;

/// <summary>The members of `GameUtils` that ask the platform for more than a setting.</summary>
public static class GameUtilsExtensions
{
    extension(GameUtils)
    {
        /// <summary>Whether the social network for sharing is available.</summary>
        public static bool IsFacebookShareEnabled => PluginManager.IsPluginManagerReady && AndroidSharingProvider.ShareWithFacebook;

        /// <summary>Whether European data protection rules apply to the player, according to <see cref="GdprRegionCheck"/>.</summary>
        public static bool IsGdprEnforcedCountry => QVXGDPRUtils.Instance.checkIsGDPREnforcedCountry();
    }
}
