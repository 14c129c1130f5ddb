/*
 * Tests web requests against a server of its own, whose pages are played by Answer: a good one, an
 * echo, a redirect, one that breaks off and one that never ends. The callback of each request adds
 * to the answers list. It runs on the main loop and not inside the call, so a test has to call
 * Host.Step before it looks.
 */
using System.Net;

namespace Segno.Engine.Tests;

public class WebTests : EngineTest, IDisposable
{
    private readonly WebServer server = new(Answer);
    private readonly string address;
    private readonly List<WebAnswer> answers = [];

    /// <summary>
    /// The field initializers have already started the server here. Its address ends with a slash,
    /// since the tests append the page name directly.
    /// </summary>
    public WebTests() => address = server.Address;

    /// <summary>
    /// The test runner disposes through the interface and so arrives here. The plain call to
    /// Dispose reaches the inherited method, not this one, and comes after the server has stopped.
    /// </summary>
    void IDisposable.Dispose()
    {
        server.Dispose();
        Dispose();
    }

    [Fact]
    public void AnswersComeOnTheMainLoopAfterTheCall()
    {
        var request = Web.Post(address + "echo", "öl"u8.ToArray(), "text/plain", answers.Add);
        Assert.Empty(answers);
        Host.Step();
        var answer = Assert.Single(answers);
        // "öl" takes three bytes in UTF-8 and the echo names no content type, so Text has to
        // decode it as UTF-8 unaided.
        Assert.Equal((true, 200, "öl", true), (answer.IsGood, answer.Status, answer.Text, request.IsDone));
    }

    [Theory]
    [InlineData("missing", "404")]
    [InlineData("away", "302")]
    [InlineData("slow", "The time ran out")]
    [InlineData("broken", "")]
    public void AFailedDownloadLeavesTheFileAlone(string page, string cause)
    {
        var file = Path.Combine(Folder, "song");
        File.WriteAllText(file, "old");
        Web.Download(address + page, file, answers.Add, 0.3f);
        Host.Step();
        var answer = Assert.Single(answers);
        Assert.False(answer.IsGood);
        // An answer with status 404 or 302 carries no Error, so its status is compared instead.
        // The redirect is reported, not followed.
        Assert.Contains(cause, answer.Error ?? answer.Status.ToString());
        Assert.Equal("old", File.ReadAllText(file));
        Web.Download(address + "good", file, answers.Add);
        Host.Step();
        Assert.Equal("good", File.ReadAllText(file));
    }

    [Fact]
    public void NothingIsHeardOfACancelledRequest()
    {
        var request = Web.Get(address + "slow", answers.Add);
        request.Cancel();
        Host.Step(2);
        Assert.True(request.IsDone);
        Assert.Empty(answers);
    }

    [Theory]
    [InlineData("")]
    [InlineData("http://example.com/")]
    [InlineData("file:///etc/passwd")]
    public void OnlySecureAddressesAreAsked(string other)
    {
        Web.Get(other, answers.Add);
        // Even a refusal that needs no network is told on the next step, like other answers.
        Assert.Empty(answers);
        Host.Step();
        Assert.NotNull(Assert.Single(answers).Error);
    }

    /// <summary>
    /// The page has four bytes: a limit of 4 is just enough, a limit of 3 is not.
    /// </summary>
    [Theory]
    [InlineData(4, null)]
    [InlineData(3, "The answer is too long")]
    public void NoMoreIsReadThanWasAskedFor(int largest, string? error)
    {
        Web.Get(address + "good", answers.Add, largest: largest);
        Host.Step();
        Assert.Equal(error, Assert.Single(answers).Error);
    }

    private static async Task Answer(HttpListenerContext context)
    {
        var answer = context.Response;
        switch (context.Request.Url!.AbsolutePath)
        {
            case "/good":
                answer.OutputStream.Write("good"u8);
                answer.Close();
                break;
            case "/echo":
                await context.Request.InputStream.CopyToAsync(answer.OutputStream);
                answer.Close();
                break;
            case "/away":
                answer.Redirect("http://example.com/");
                answer.Close();
                break;
            // Announces 100 bytes, sends four and cuts the connection, so the client can tell that
            // the body is incomplete.
            case "/broken":
                answer.ContentLength64 = 100;
                answer.OutputStream.Write("half"u8);
                answer.OutputStream.Flush();
                answer.Abort();
                break;
            // Sends the same beginning but keeps the connection open, so only a time limit or
            // Cancel ends the request.
            case "/slow":
                answer.ContentLength64 = 100;
                answer.OutputStream.Write("half"u8);
                answer.OutputStream.Flush();
                break;
            default:
                answer.StatusCode = 404;
                answer.Close();
                break;
        }
    }
}
