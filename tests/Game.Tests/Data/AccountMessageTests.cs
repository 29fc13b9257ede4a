/*
 * Looks up a text for each ServiceErrorCode, with "N/A" standing for a key that has none.
 */
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

public class AccountMessageTests
{
    [Fact]
    public void EveryReasonOfTheServerHasAText()
    {
        VELocalization.LoadTexts();
        Assert.DoesNotContain("N/A", Enum.GetValues<ServiceErrorCode>().Select(code => VELocalization.Get($"service_error_{code}")));
    }
}
