// The engine's managers are static, so only one test can run at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
