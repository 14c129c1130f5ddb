// The game's managers are static, so only one test can run at a time. `Shares` distributes the tests to several processes.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestFramework("Segno.Game.Tests.Shares", "Segno.Game.Tests")]
