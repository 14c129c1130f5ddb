/*
 * Opens the share panel of the Android provider and feeds it button choices and server replies by
 * hand. What was shared is read from the clipboard, and a counter records how often the provider
 * raises its false return event. The constructor initializes the provider and attaches that
 * counter before each test.
 */
namespace Segno.Game.Tests;

public class SharingTests : GameTest
{
    private readonly AndroidSharingProvider provider = World.Add(new("Sharing")).Add<AndroidSharingProvider>();
    private int falseReturns;

    public SharingTests()
    {
        provider.Initialize(null);
        provider.FalseBackFromBackgroundEvent += () => falseReturns++;
    }

    [Fact]
    public void TextsAreSharedAsOne()
    {
        provider.OpenSharePanel(["a", "b", "c"]);
        Assert.Equal(("abc", 1), (App.Clipboard, falseReturns));
        Assert.False(AndroidSharingProvider.ShareWithFacebook);
    }

    [Fact]
    public void TheChoiceOfANetworkIsAnsweredOnce()
    {
        var closed = 0;
        provider.OpenSharePanel("Look", new Texture(2, 2, new byte[16]), "", () => closed++);
        // Taken after the panel opens, so the later comparisons count only what the choices add:
        // nothing for "Wechat", one for "more".
        var returns = falseReturns;
        Nativeutil.ShareButtonClickedEvent += provider.OnSharePopupClicked;
        Nativeutil.Instance.onSharePopupPressed("cancel");
        // The second "cancel" must not run the closing callback again.
        Nativeutil.Instance.onSharePopupPressed("cancel");
        Assert.Equal(1, closed);
        provider.OnSharePopupClicked("Wechat");
        Assert.Equal(returns, falseReturns);
        provider.OnSharePopupClicked("more");
        Assert.Equal(returns + 1, falseReturns);
        provider.OnSharePopupClicked("wechat");
        Host.Step(3);
        Assert.True(File.Exists(Path.Combine(App.DataFolder, "SavedScreen.png")));
    }

    /// <summary>
    /// An empty image_url still lets the share address through, but a reply without that field, or
    /// one that is not JSON, falls back to the saved picture.
    /// </summary>
    [Theory]
    [InlineData("""{"data":{"share_url":"https://example.org/a","image_url":""}}""", "https://example.org/a")]
    [InlineData("""{"data":{"share_url":"https://example.org/a"}}""", "SavedScreen.png")]
    [InlineData("no answer", "SavedScreen.png")]
    public void APictureWithoutAddressesGoesItself(string reply, string shared)
    {
        provider.OpenSharePanel("Look", new Texture(2, 2, new byte[16]), "", null);
        Host.Step(5);
        // Clears what opening the panel may have put there, so the assertion sees only the result
        // of the reply.
        App.Clipboard = "";
        provider.ShareFBIParse(reply, "Look");
        Host.Step(5);
        Assert.Contains(shared, App.Clipboard);
    }
}
