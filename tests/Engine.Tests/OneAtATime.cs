// The scene, the clocks and the input are static, so these tests can't run in parallel.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
