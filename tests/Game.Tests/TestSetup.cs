// The game's managers are static: one test at a time, and what shall run at once in processes of its own.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestFramework("Segno.Game.Tests.Shares", "Segno.Game.Tests")]
