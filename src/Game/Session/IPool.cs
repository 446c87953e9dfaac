namespace Sulvaret.Game;

public interface IPool<T>
{
    void ReturnAllItemsToPool();

    void ReturnItemToPool(T item);

    T GetItemFromPool();
}
