// The scene, the clocks and the input exist once a program, so tests run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
