/*
 * Adds up rewards as amounts of coins and bees, kept apart so that OrdinaryDay can average and
 * weigh both before the bees are turned into coins.
 */
namespace Tovel.Content;

/// <summary>Coins, and bees, which leave coins behind.</summary>
public readonly record struct Goods(double Coins, double Bees = 0)
{
    const int Coin = 10, Bee = 22;

    public static Goods operator +(Goods one, Goods other) => new(one.Coins + other.Coins, one.Bees + other.Bees);

    public static Goods operator *(Goods goods, double times) => new(goods.Coins * times, goods.Bees * times);

    public static Goods operator /(Goods goods, double parts) => goods * (1 / parts);

    /// <summary>
    /// An item with any other number counts as nothing.
    /// </summary>
    public static Goods Of(int item, double count) => new(item == Coin ? count : 0, item == Bee ? count : 0);

    public static Goods Sum(IEnumerable<Goods> all) => all.Aggregate(default(Goods), (sum, goods) => sum + goods);
}
